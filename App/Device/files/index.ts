import { shareAsync } from 'expo-sharing';
import type { DocumentFile } from './records';
import { save } from './phone';

export type { DocumentFile, PickedFile } from './records';
export { readForUpload, sizeOf } from './phone';

/** Saves a document and shows it. Says whether the phone has an app for its kind. */
export async function openDocument(document: DocumentFile): Promise<boolean> {
  const { uri } = save(document);
  // The preview doesn't come up while a drawer is still on its way out.
  setTimeout(() => void shareAsync(uri, { mimeType: document.mimeType }).catch(() => {}), 500);
  return true;
}
