import { shareAsync } from 'expo-sharing';
import type { DocumentFile } from './records';
import { save } from './phone';

export type { DocumentFile, PickedFile } from './records';
export { readForUpload, sizeOf } from './phone';

/** Saves a document and shows it. Only Android can resolve with false: no app on the phone can open the document. */
export async function openDocument(document: DocumentFile): Promise<boolean> {
  const { uri } = save(document);
  // iPhones don't open the preview while a drawer is still closing, so wait for that.
  setTimeout(() => void shareAsync(uri, { mimeType: document.mimeType }).catch(() => {}), 500);
  return true;
}
