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

/** Removes characters that would hide the file or move it to another folder: web pages and links can set its name. */
const safeName = (name: string) =>
  Array.from(name.replace(/[/\\:]/g, '-').replace(/\p{C}/gu, ''))
    .slice(0, 80)
    .join('')
    .replace(/^[.\s]+/, '') || 'Documento';

/** A PDF starts with "%PDF". In Base64 that is "JVBER" and a letter from "g" to "v". */
const isPdf = (base64: string) => /^JVBER[g-v]/.test(base64);

/**
 * Saves a Base64 document and opens it. Rejects if it is empty, or if a "pdf" is no PDF. If no installed app can open
 * the file, shows an error but doesn't reject.
 */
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

/** Saves a Base64 PDF and opens it. `name` comes without ".pdf". */
export const savePdf = (base64: string | null | undefined, name: string): Promise<void> =>
  saveAndOpenFile(base64, name, 'pdf');

/** Builds the body of an upload to the bank's archive, for `requestUpload('UploadDocument', …)`. */
export async function getMixedMultipartDocumentUploadRestRequest(
  file: PickedFile,
  upload: DocumentUpload,
): Promise<FormData> {
  const body = new FormData();
  body.append('file', await readForUpload(file));
  // The bank expects this part to have the file name "blob", which is the default for a `Blob`.
  body.append('metadata', new Blob([JSON.stringify(describeUpload(upload, file))], { type: 'application/json' }));
  return body;
}
