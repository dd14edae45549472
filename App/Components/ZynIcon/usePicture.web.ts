import { lateModule } from '../lateModule';
import type { IconName } from './names';
import type { Picture } from './ownPictures';

const useModule = lateModule(() => import('./pictures'));

export const usePicture = (name: IconName): Picture | undefined => useModule()?.pictures[name];
