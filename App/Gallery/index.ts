import { lazyScreen } from '../Components/LazyScreen';

export { isGallery } from './address';

/** Shows the components, one by one, in all their states. It stands in the place of the whole app. */
export const Gallery = lazyScreen(() => import('./Gallery').then((module) => module.Gallery));
