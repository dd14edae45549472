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
 * Puts a document into the bank's archive and gives its name there. Without a name it isn't there, and that is a failure.
 * Gives nothing when the session has expired.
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
