import type {
  F2324Status,
  RecipientSenderCurrentAccount,
  TaxPaymentPayerExtended,
  TaxPaymentType,
} from '../../Models/payments';

type Text = string | null;

/** One tax in an F24, as the bank sends it. Amounts are in euros, and "X" marks a ticked box. */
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

/** One tax in an F23, as the bank sends it. Amounts are in euros. */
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

/** A payer in the bank's answer. `fiscalCode_enc` must not be sent back. */
export type KnownPayer = Partial<TaxPaymentPayerExtended> & { fiscalCode_enc?: Text };

export interface TaxPayment {
  identificationKeyC_enc?: Text;
  /** The payment number that the customer sees. */
  identificationKeyC?: Text;
  applicativeChannel?: Text;
  category?: TaxPaymentType | null;
  operationPaymentStatus?: F2324Status | null;
  /** The bank sends euros. The app converts the amounts of its list to cents, but not those of a payment's details. */
  totalAmount?: number | null;
  insertDate?: number | null;
  payer?: KnownPayer | KnownPayer[] | null;
  senderCurrentAccount?: RecipientSenderCurrentAccount | null;
}

export interface TaxPaymentDetail extends TaxPayment {
  executionDate?: number | null;
  excise?: Excise | null;
  office?: Text;
  // The following fields belong to F24 payments.
  actCode?: Text;
  boundedFiscalCode?: Text;
  identificationCode?: Text;
  operationIdentifier?: Text;
  reasonPayment?: F24Entry[] | null;
  // The following fields belong to F23 payments.
  referenceNumber?: Text;
  subOffice?: Text;
  territorialCode?: Text;
  contentious?: Text;
  reason?: Text;
  documentYear?: Text;
  docFormNumber?: Text;
  simpleTributeEntry?: F23Entry[] | null;
}

export interface DraftReference {
  applicativeChannel?: Text;
  identificationDraftKeyC_enc?: Text;
}

/**
 * The reference to a draft that the customer continues. Undefined for other payments, which are repeated as new ones.
 */
export const draftReferenceOf = (payment?: TaxPayment): DraftReference | undefined =>
  payment?.operationPaymentStatus === 'SUSPENDED'
    ? {
        applicativeChannel: payment.applicativeChannel,
        identificationDraftKeyC_enc: payment.identificationKeyC_enc,
      }
    : undefined;

/** The payers of a tax payment: an F23 may have two. */
export const payersOf = ({ payer }: TaxPayment): KnownPayer[] => (Array.isArray(payer) ? payer : payer ? [payer] : []);

/** Whether a payment is an "F24 accise": an ordinary F24 with excise duties. */
export function isExciseTax({ excise }: TaxPaymentDetail): boolean {
  if (!excise) return false;
  const { debitAmount, ...entry } = excise.exciseEntry?.[0] ?? {};
  const { authority, district, division, identificationCode, month, referenceYear, tributeCode } = entry;
  const texts = [authority, district, division, identificationCode, month, referenceYear, tributeCode];
  return !!debitAmount || [excise.actCode, excise.office, ...texts].some(Boolean);
}
