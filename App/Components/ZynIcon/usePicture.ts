import type { IconName } from './names';
import type { Picture } from './ownPictures';
import { pictures } from './pictures';

export const usePicture = (name: IconName): Picture | undefined => pictures[name];
