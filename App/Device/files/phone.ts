import { File, Paths } from 'expo-file-system';
import type { DocumentFile, PickedFile } from './records';

/** In the cache folder, in place of an earlier file of that name. */
export function save({ name, base64 }: DocumentFile): File {
  const file = new File(Paths.cache, name);
  file.write(base64, { encoding: 'base64' });
  return file;
}

/** In bytes. */
export const sizeOf = async (uri: string): Promise<number> => new File(uri).size;

/** Pickers put a copy under a name of their own: the bank gets the one that the customer knows. */
export async function readForUpload({ uri, name }: PickedFile): Promise<Blob> {
  return Object.defineProperty(new File(uri), 'name', { value: name });
}
