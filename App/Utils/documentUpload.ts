import type { BankAccount } from '../Models/products';

export interface DocumentUpload {
  /** The bank's code for the kind of document, such as "81" or "B79". */
  documentType: string;
  documentSource?: string;
  /** A document of a product; the customer's own go by the two identifiers. */
  dossierNumber?: string | null;
  customerIdentifier?: string | null;
  customerNdg?: string | null;
}

/** Whom the document belongs to. Customers without a number of their own carry zeros. */
function relations({ dossierNumber, customerIdentifier, customerNdg }: DocumentUpload) {
  if (dossierNumber) return { dossierNumber };
  return {
    ...(customerIdentifier && { customerIdentifier }),
    ...(customerNdg && Number(customerNdg) !== 0 && { customerNdg }),
  };
}

/** What the bank's archive wants to know of a file that is sent to it. */
export const describeUpload = (upload: DocumentUpload, file: { name: string; size?: number | null }) => ({
  relations: relations(upload),
  documentMetadata: {
    fileMetadata: {
      externalIdentifier: '',
      path: '',
      originalFileName: file.name,
      originalPages: '',
      size: file.size ?? undefined,
      encrypted: '',
      originalDocument: true,
      groupId: '',
    },
    businessMetadata: {
      acquisitionChannel: { code: 'BAD' },
      receiptDate: '',
      documentSource: { code: upload.documentSource ?? 'TKN' },
      signedDocument: false,
      wrongDocument: false,
      operationType: '',
      documentType: upload.documentType,
    },
  },
});

interface UploadWindow {
  isAvailable: boolean;
  type: string | null;
  dossierNumber: string | null;
}

const isBasic = ({ productType, ownership }: BankAccount) =>
  (productType === 'CBP' || productType === 'CBI') && ownership !== 'DEL';

/**
 * Holders of a basic account prove their income once a year, from 31 March to 30 May. Asks for the one account given,
 * else for the last of all that are concerned.
 */
export function showUploadDocumentCCbase(accounts: BankAccount[], account?: BankAccount): UploadWindow {
  const now = new Date();
  const isOpen = now >= new Date(now.getFullYear(), 2, 31) && now < new Date(now.getFullYear(), 4, 31);
  const concerned = isOpen ? (account ? [account] : accounts).findLast(isBasic) : undefined;
  return {
    isAvailable: !!concerned,
    type: concerned?.productType ?? null,
    dossierNumber: concerned?.dossierNumber ?? null,
  };
}
