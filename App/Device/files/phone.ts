import { File, Paths } from 'expo-file-system';
import { removeDiacritics } from '../../Utils/diacritics';
import type { DocumentFile, PickedFile } from './records';

/** Writes the document to the cache folder, and replaces an earlier file of the same name. */
export function save({ name, base64 }: DocumentFile): File {
  // Encode the name here: Expo would leave characters like "[" and "|" in the file's URI, which Android rejects.
  const file = new File(`${Paths.cache.uri}/${encodeURIComponent(name)}`);
  file.write(base64, { encoding: 'base64' });
  return file;
}

/** Returns a file's size in bytes. */
export const sizeOf = async (uri: string): Promise<number> => new File(uri).size;

/**
 * Gives the file its original name for the upload: the phone's file picker has copied it under a random name. Expo would
 * send blanks and accents percent-encoded, so they are replaced.
 */
export async function readForUpload({ uri, name }: PickedFile): Promise<Blob> {
  // iPhones often store an accent as a character of its own.
  const value = removeDiacritics(name.normalize('NFC')).replace(/[^\w.-]/g, '_');
  return Object.defineProperty(new File(uri), 'name', { value });
}
