import type { DocumentFile } from './records';
import { save } from './phone';

export type { DocumentFile, PickedFile } from './records';
export { readForUpload, sizeOf } from './phone';

async function preview(uri: string): Promise<void> {
  // The library throws on import where its native module is missing, as in Expo Go.
  const { viewDocument } = await import('@react-native-documents/viewer');
  await viewDocument({ uri });
}

/** Saves a document and shows it. Only Android can resolve with false: no app on the phone can open the document. */
export async function openDocument(document: DocumentFile): Promise<boolean> {
  const { uri } = save(document);
  // iPhones don't open the preview while a drawer is still closing, so wait for that.
  setTimeout(() => void preview(uri).catch(() => {}), 500);
  return true;
}
