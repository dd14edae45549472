import { File, Paths } from 'expo-file-system';
import type { DocumentFile, PickedFile } from './records';

/** In the cache folder, in place of an earlier file of that name. */
export function save({ name, base64 }: DocumentFile): File {
  const file = new File(Paths.cache, name);
  file.write(base64, { encoding: 'base64' });
  return file;
}

/** A form takes the phone's files as they lie on the disk, with the name and kind that they have there. */
export const readForUpload = async ({ uri }: PickedFile): Promise<Blob> => new File(uri);
