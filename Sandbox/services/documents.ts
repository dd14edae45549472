import type { describeUpload } from '../../App/Utils/documentUpload';
import { data, error } from '../answers';
import type { Bank, Module } from '../bank';
import { decipher, encipher } from '../encipher';
import { partsOf } from '../multipart';

/** What customers send the bank: the archive takes the file, and an office is told to look at it. */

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

const KEY = Symbol('documents');

/** All since the last reset. */
export const archiveOf = (bank: Bank) =>
  bank.slot(KEY, () => ({ documents: [] as Document[], treatments: [] as Treatment[] }));

interface TreatmentCall {
  treatmentData: { dossierNumber: string; reasonCode: string };
  assignmentTreatmentData?: { professionCode?: string };
}

export const documents: Module = {
  services: {
    'POST /digitalbank/DocumentManagementMng/rest/documentManagement/V1/documents': (call, bank, { username }) => {
      const parts = partsOf(call);
      const file = parts.find(({ name }) => name === 'file');
      // Bytes again, and then the letters that they stand for.
      const text = Buffer.from(parts.find(({ name }) => name === 'metadata')?.content ?? '', 'latin1').toString();
      if (!file?.content || !text) return error('DOC001', 'Documento mancante');
      const { relations, documentMetadata }: ReturnType<typeof describeUpload> = JSON.parse(text);
      const { documents: archive } = archiveOf(bank);
      const id = `DOC${String(archive.length + 1).padStart(6, '0')}`;
      archive.push({
        id,
        username,
        name: documentMetadata.fileMetadata.originalFileName,
        type: file.type,
        size: file.content.length,
        documentType: documentMetadata.businessMetadata.documentType,
        dossierNumber: decipher(relations.dossierNumber ?? ''),
      });
      return data({ documentMetadata: { fileMetadata: { documentIdentifier_enc: encipher(id) } } });
    },

    'POST /digitalbank/documentPreparation/rest/documentPreparation/V1/creates': (call, bank, { username }) => {
      const { treatmentData, assignmentTreatmentData } = call.json<TreatmentCall>();
      archiveOf(bank).treatments.push({
        username,
        dossierNumber: decipher(treatmentData.dossierNumber),
        reasonCode: treatmentData.reasonCode,
        professionCode: assignmentTreatmentData?.professionCode,
      });
      return data({ treatmentCode: '6364' });
    },
  },
};
