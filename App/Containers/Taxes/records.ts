import type {
  F2324Status,
  RecipientSenderCurrentAccount,
  TaxPaymentPayerExtended,
  TaxPaymentType,
} from '../../Models/payments';

type Text = string | null;

/** What an F24 form pays or sets off: one row of it. Euros; a mark that is set is an "X". */
export interface F24Entry {
  sectionCode?: Text;
  tributeCode?: Text;
  authorityCode?: Text;
  repentance?: Text;
  realEstatesChanged?: Text;
  deposit?: Text;
  balance?: Text;
  realEstatesNumber?: number | null;
  division?: Text;
  referenceYear?: Text;
  deduction?: number | string | null;
  debitAmount?: number | null;
  creditAmount?: number | null;
}

/** One row of an F23 form. Euros. */
export interface F23Entry {
  tributeCode?: Text;
  recipientCode?: Text;
  amount?: number | null;
}

interface Excise {
  actCode?: Text;
  office?: Text;
  exciseEntry?:
    | {
        authority?: Text;
        debitAmount?: number | null;
        district?: Text;
        division?: Text;
        identificationCode?: Text;
        month?: Text;
        referenceYear?: Text;
        tributeCode?: Text;
      }[]
    | null;
}

/** Of old payments the bank tells the payer's code enciphered as well; nobody wants that back. */
export type KnownPayer = Partial<TaxPaymentPayerExtended> & { fiscalCode_enc?: Text };

/** What lists say of a tax that was paid, is to be paid, or was put aside. */
export interface TaxPayment {
  identificationKeyC_enc?: Text;
  /** The customer reads this one. */
  identificationKeyC?: Text;
  applicativeChannel?: Text;
  category?: TaxPaymentType | null;
  operationPaymentStatus?: F2324Status | null;
  /** Cents in lists, euros in details. */
  totalAmount?: number | null;
  insertDate?: number | null;
  payer?: KnownPayer | KnownPayer[] | null;
  senderCurrentAccount?: RecipientSenderCurrentAccount | null;
}

export interface TaxPaymentDetail extends TaxPayment {
  executionDate?: number | null;
  excise?: Excise | null;
  office?: Text;
  // F24
  actCode?: Text;
  boundedFiscalCode?: Text;
  identificationCode?: Text;
  operationIdentifier?: Text;
  reasonPayment?: F24Entry[] | null;
  // F23
  referenceNumber?: Text;
  subOffice?: Text;
  territorialCode?: Text;
  contentious?: Text;
  reason?: Text;
  documentYear?: Text;
  docFormNumber?: Text;
  simpleTributeEntry?: F23Entry[] | null;
}

/** What was put aside, as the services want to hear of it when the customer goes on with it. */
export interface DraftReference {
  applicativeChannel?: Text;
  identificationDraftKeyC_enc?: Text;
}

/** Only a draft is gone on with: anything else is paid anew. */
export const draftReferenceOf = (payment?: TaxPayment): DraftReference | undefined =>
  payment?.operationPaymentStatus === 'SUSPENDED'
    ? {
        applicativeChannel: payment.applicativeChannel,
        identificationDraftKeyC_enc: payment.identificationKeyC_enc,
      }
    : undefined;

/** An F23 may have two payers: the first one counts. */
export const payersOf = ({ payer }: TaxPayment): KnownPayer[] => (Array.isArray(payer) ? payer : payer ? [payer] : []);

/** Whether the form is one on goods under excise: an ordinary F24 with data of its own. */
export function isExciseTax({ excise }: TaxPaymentDetail): boolean {
  if (!excise) return false;
  const { debitAmount, ...entry } = excise.exciseEntry?.[0] ?? {};
  const { authority, district, division, identificationCode, month, referenceYear, tributeCode } = entry;
  const texts = [authority, district, division, identificationCode, month, referenceYear, tributeCode];
  return !!debitAmount || [excise.actCode, excise.office, ...texts].some(Boolean);
}
