import { startActivityAsync } from 'expo-intent-launcher';
import type { DocumentFile } from './records';
import { save } from './phone';

export type { DocumentFile, PickedFile } from './records';
export { readForUpload, sizeOf } from './phone';

const GRANT_READ = 1;

/** Saves a document and shows it. Says whether the phone has an app for its kind. */
export async function openDocument(document: DocumentFile): Promise<boolean> {
  const { contentUri } = save(document);
  const viewer = startActivityAsync('android.intent.action.VIEW', {
    data: contentUri,
    type: document.mimeType,
    flags: GRANT_READ,
  });
  // A refusal comes at once, but word of success only when the customer leaves the viewer.
  const shown = new Promise((resolve) => setTimeout(resolve, 500));
  return Promise.race([viewer, shown]).then(
    () => true,
    (failure: unknown) => {
      if (String(failure).includes('No Activity found')) return false;
      throw failure;
    },
  );
}
