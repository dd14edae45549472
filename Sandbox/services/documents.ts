/*
 * Two services share one archive that belongs to the bank. The upload service splits a multipart
 * request into the file and its metadata, checks that the target belongs to the customer, records
 * the file and answers with an enciphered document ID. The other service records a request for
 * treatment of one of the customer's dossiers. Both decipher the dossier number before they
 * compare or store it, and neither adds to the archive until the ownership check has passed.
 */
import type { describeUpload } from '../../App/Utils/documentUpload';
import { data, error } from '../answers';
import type { Bank, Module } from '../bank';
import { ownsDossier } from '../customer';
import { decipher, encipher } from '../encipher';
import { partsOf } from '../multipart';

/** Documents that customers upload. The app sends the file first, then asks the bank's staff to check it. */

interface Document {
  id: string;
  username: string;
  name: string;
  type?: string;
  size: number;
  documentType: string;
  dossierNumber: string;
}

interface Treatment {
  username: string;
  dossierNumber: string;
  reasonCode: string;
  professionCode?: string;
}

interface Upload extends ReturnType<typeof describeUpload> {
  relations: { dossierNumber?: string; customerIdentifier?: string };
}

const KEY = Symbol('documents');

/**
 * The factory supplies two empty lists, and the symbol `KEY` keeps them apart from the state of
 * other modules. The services push to these lists in place.
 */
export const archiveOf = (bank: Bank) =>
  bank.moduleState(KEY, () => ({ documents: [] as Document[], treatments: [] as Treatment[] }));

interface TreatmentCall {
  treatmentData: { dossierNumber: string; reasonCode: string };
  assignmentTreatmentData?: { professionCode?: string };
}

const notOwned = () => error('DOC002', 'Pratica non trovata');

export const documents: Module = {
  services: {
    'POST /digitalbank/DocumentManagementMng/rest/documentManagement/V1/documents': (call, bank, customer) => {
      const parts = partsOf(call);
      const file = parts.find(({ name }) => name === 'file');
      // The request was read as latin1, one character for each byte: turn it back into bytes and decode them as UTF-8.
      const text = Buffer.from(parts.find(({ name }) => name === 'metadata')?.content ?? '', 'latin1').toString();
      if (!file?.content || !text) return error('DOC001', 'Documento mancante');
      const { relations, documentMetadata }: Upload = JSON.parse(text);
      const dossierNumber = decipher(relations.dossierNumber ?? '');
      // With a dossier number, ownership depends on that dossier. Without one, the upload must
      // name this customer or name no customer at all.
      const isOwn = dossierNumber
        ? ownsDossier(customer, dossierNumber)
        : (relations.customerIdentifier ?? customer.customerIdentifier) === customer.customerIdentifier;
      if (!isOwn) return notOwned();
      const { documents: archive } = archiveOf(bank);
      // IDs follow the archive's length: the first document gets DOC000001, the second DOC000002.
      // They stay unique only while nothing is removed from the list.
      const id = `DOC${String(archive.length + 1).padStart(6, '0')}`;
      // Only a description of the file is kept, not its content. `size` counts bytes, because
      // latin1 gives one character for each byte.
      archive.push({
        id,
        username: customer.username,
        name: documentMetadata.fileMetadata.originalFileName,
        type: file.type,
        size: file.content.length,
        documentType: documentMetadata.businessMetadata.documentType,
        dossierNumber,
      });
      return data({ documentMetadata: { fileMetadata: { documentIdentifier_enc: encipher(id) } } });
    },

    'POST /digitalbank/documentPreparation/rest/documentPreparation/V1/creates': (call, bank, customer) => {
      const { treatmentData, assignmentTreatmentData } = call.json<TreatmentCall>();
      const dossierNumber = decipher(treatmentData.dossierNumber);
      if (!ownsDossier(customer, dossierNumber)) return notOwned();
      archiveOf(bank).treatments.push({
        username: customer.username,
        dossierNumber,
        reasonCode: treatmentData.reasonCode,
        professionCode: assignmentTreatmentData?.professionCode,
      });
      return data({ treatmentCode: '6364' });
    },
  },
};
