import { lazyScreen } from '../Components/LazyScreen';
import { endFirstPicture } from '../Device/firstPicture';

export { isGallery } from './address';

/** Shows the components, one by one, in all their states. It stands in the place of the whole app. */
export const Gallery = lazyScreen(async () => {
  const module = await import('./Gallery');
  endFirstPicture();
  return module.Gallery;
});
