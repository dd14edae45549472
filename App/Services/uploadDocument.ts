import { BankFailure } from '../Models/bank';
import type { MonitoringTag } from '../Models/monitoring';
import type { DocumentUpload } from '../Utils/documentUpload';
import { getMixedMultipartDocumentUploadRestRequest } from './files';
import type { PickedFile } from './files';
import { requestUpload } from './Http';
import type { Query } from './Http/addresses';

interface UploadAnswer {
  documentMetadata?: { fileMetadata?: { documentIdentifier_enc?: string | null } | null } | null;
}

/**
 * Uploads a document to the bank's archive. Resolves with its identifier there, or with `undefined` if the session has
 * expired. Rejects if the bank sends no identifier, because the document isn't in the archive then.
 */
export async function uploadDocument(
  file: PickedFile,
  upload: DocumentUpload,
  monitoring?: MonitoringTag,
  query?: Query,
): Promise<string | undefined> {
  const body = await getMixedMultipartDocumentUploadRestRequest(file, upload);
  const answer = await requestUpload<UploadAnswer>('UploadDocument', body, { monitoring, query });
  if (!answer) return undefined;
  const id = answer.data?.documentMetadata?.fileMetadata?.documentIdentifier_enc;
  if (!id) throw new BankFailure('refused', { errors: answer.errors ?? undefined });
  return id;
}
