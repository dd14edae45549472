import { openDocument, readForUpload } from '../Device/files';
import type { PickedFile } from '../Device/files';
import { describeUpload } from '../Utils/documentUpload';
import type { DocumentUpload } from '../Utils/documentUpload';
import { showMessage } from './feedback';

export type { PickedFile } from '../Device/files';

const mimeTypes = {
  pdf: 'application/pdf',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Names come from the bank, from pages and from links: none may lead out of the folder or hide the file. */
const safeName = (name: string) =>
  Array.from(name.replace(/[/\\:]/g, '-').replace(/\p{C}/gu, ''))
    .slice(0, 80)
    .join('')
    .replace(/^[.\s]+/, '') || 'Documento';

/** "%PDF" in Base64. */
const isPdf = (base64: string) => /^JVBER[g-v]/.test(base64);

/** Saves a document, given as Base64 text, and shows it. Rejects when it is not what it should be. */
export async function saveAndOpenFile(
  base64: string | null | undefined,
  name: string,
  extension: keyof typeof mimeTypes,
): Promise<void> {
  if (!base64 || (extension === 'pdf' && !isPdf(base64))) {
    throw new Error(`base64String in input does not correspond to a valid ${extension} file`);
  }
  const isShown = await openDocument({
    name: `${safeName(name)}.${extension}`,
    mimeType: mimeTypes[extension],
    base64,
  });
  if (!isShown) {
    const mainMessage = 'Nessuna applicazione installata può aprire questo tipo di file';
    showMessage('error', mainMessage);
  }
}

/** The name goes without ".pdf". */
export const savePdf = (base64: string | null | undefined, name: string): Promise<void> =>
  saveAndOpenFile(base64, name, 'pdf');

/** The body of an upload to the bank's archive, for `requestUpload('UploadDocument', …)`. */
export async function getMixedMultipartDocumentUploadRestRequest(
  file: PickedFile,
  upload: DocumentUpload,
): Promise<FormData> {
  const body = new FormData();
  body.append('file', await readForUpload(file));
  // Without a name the part is called "blob", which is what the bank expects.
  body.append('metadata', new Blob([JSON.stringify(describeUpload(upload, file))], { type: 'application/json' }));
  return body;
}
