import { startActivityAsync } from 'expo-intent-launcher';
import type { DocumentFile } from './records';
import { save } from './phone';

export type { DocumentFile, PickedFile } from './records';
export { readForUpload, sizeOf } from './phone';

const GRANT_READ = 1;

/** Saves a document and opens it in another app. Resolves with false if no app on the phone can open it. */
export async function openDocument(document: DocumentFile): Promise<boolean> {
  const { contentUri } = save(document);
  const viewer = startActivityAsync('android.intent.action.VIEW', {
    data: contentUri,
    type: document.mimeType,
    flags: GRANT_READ,
  });
  // Android reports a failure at once, but a success only when the customer closes the viewer. So no failure within 500
  // ms counts as success.
  const shown = new Promise((resolve) => setTimeout(resolve, 500));
  return Promise.race([viewer, shown]).then(
    () => true,
    (failure: unknown) => {
      if (String(failure).includes('No Activity found')) return false;
      throw failure;
    },
  );
}
