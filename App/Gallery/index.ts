import { lazyScreen } from '../Components/LazyScreen';
import { removeLoadingPage } from '../Device/loadingPage';

export { isGallery } from './address';

/** The component gallery shows every component in all its states. It replaces the whole app. */
export const Gallery = lazyScreen(async () => {
  const module = await import('./Gallery');
  removeLoadingPage();
  return module.Gallery;
});
