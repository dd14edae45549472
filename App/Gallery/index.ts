import { lazyScreen } from '../Components/LazyScreen';
import { endFirstPicture } from '../Device/firstPicture';

export { isGallery } from './address';

/** The component gallery shows every component in all its states. It replaces the whole app. */
export const Gallery = lazyScreen(async () => {
  const module = await import('./Gallery');
  endFirstPicture();
  return module.Gallery;
});
