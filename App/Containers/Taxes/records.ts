import type {
  F2324Status,
  RecipientSenderCurrentAccount,
  TaxPaymentPayerExtended,
  TaxPaymentType,
} from '../../Models/payments';

type Text = string | null;

/** A row of an F24. Amounts are euros; a set mark is an "X". */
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

/** A row of an F23. Amounts are euros. */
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

/** `fiscalCode_enc` comes with old payments, and is not sent back. */
export type KnownPayer = Partial<TaxPaymentPayerExtended> & { fiscalCode_enc?: Text };

/** A payment or a draft in the bank's list. */
export interface TaxPayment {
  identificationKeyC_enc?: Text;
  /** The number that the customer sees. */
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

/** Identifies the draft that a payment continues. */
export interface DraftReference {
  applicativeChannel?: Text;
  identificationDraftKeyC_enc?: Text;
}

/** Undefined for a payment that isn't a draft: it is repeated as a new one. */
export const draftReferenceOf = (payment?: TaxPayment): DraftReference | undefined =>
  payment?.operationPaymentStatus === 'SUSPENDED'
    ? {
        applicativeChannel: payment.applicativeChannel,
        identificationDraftKeyC_enc: payment.identificationKeyC_enc,
      }
    : undefined;

/** An F23 may have two payers. */
export const payersOf = ({ payer }: TaxPayment): KnownPayer[] => (Array.isArray(payer) ? payer : payer ? [payer] : []);

/** Whether the payment is an "F24 accise": an ordinary F24 with excise data. */
export function isExciseTax({ excise }: TaxPaymentDetail): boolean {
  if (!excise) return false;
  const { debitAmount, ...entry } = excise.exciseEntry?.[0] ?? {};
  const { authority, district, division, identificationCode, month, referenceYear, tributeCode } = entry;
  const texts = [authority, district, division, identificationCode, month, referenceYear, tributeCode];
  return !!debitAmount || [excise.actCode, excise.office, ...texts].some(Boolean);
}
