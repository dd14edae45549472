import type { BankAccount } from '../../../Models/products';
import { getMixedMultipartDocumentUploadRestRequest } from '../../../Services/files';
import type { PickedFile } from '../../../Services/files';
import { callChannelPlainService, requestUpload } from '../../../Services/Http';
import { judge } from '../../../Services/operations/outcome';
import type { Outcome } from '../../../Services/operations/outcome';

interface IncomeDocument {
  file: PickedFile;
  /** "168" for an ISEE certificate, "169" for a Certificazione Unica. */
  documentType: '168' | '169';
  account: BankAccount;
  professionCode?: string | null;
}

const uploadDocument = async ({ file, documentType, account }: IncomeDocument) =>
  requestUpload(
    'UploadDocument',
    await getMixedMultipartDocumentUploadRestRequest(file, {
      documentType,
      documentSource: 'UPL',
      dossierNumber: account.dossierNumber_enc,
    }),
  );

/** Asks an office of the bank to review the uploaded document. */
const createGecature = ({ account, professionCode }: IncomeDocument) =>
  callChannelPlainService('POST', 'CreateGecature', {
    body: {
      treatmentData: {
        agencyID: '0',
        dossierNumber: account.dossierNumber_enc,
        reasonCode: '1636',
        treatmentCode: '6364',
        mediumType: '13',
        directionCode: '1',
      },
      assignmentTreatmentData: {
        vendorCode: account.dealerCode,
        societyCode: account.dealerCompany,
        financeAmount: '0',
        rateNumber: '0',
        professionCode: professionCode || '0',
        lastTicketReason: true,
      },
    },
  });

export async function sendIncomeDocument(document: IncomeDocument): Promise<Outcome> {
  const uploaded = judge(await uploadDocument(document));
  return uploaded.kind === 'done' ? judge(await createGecature(document)) : uploaded;
}
