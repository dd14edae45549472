import type { RecipientSenderCurrentAccount, TransferStatus } from '../../Models/payments';

type Text = string | null;

/** The card that pays, where it isn't an account. */
interface PayingCard {
  idCard?: Text;
  ibanCard?: Text;
  debitProduct?: Text;
  dossierNumber_enc?: Text;
}

/** What lists say of a postal slip or a MAV, and what both have. Amounts are euros. */
export interface Bill {
  /** As the customer reads it: the app notes it here. */
  type?: 'Bollettino' | 'MAV/RAV';
  identificationKey?: Text;
  applicativeChannel?: Text;
  insertDate?: number | null;
  amount?: number | null;
  operationPaymentStatus?: TransferStatus | null;
  senderCurrentAccount?: RecipientSenderCurrentAccount | null;
  senderIdCard?: PayingCard | null;
}

interface BillDetail extends Bill {
  executionDate?: number | null;
  dossierNumber?: Text;
  reason?: Text;
}

export interface Mav extends BillDetail {
  paymentIdentification?: Text;
}

export interface Slip extends BillDetail {
  /** The last figures on the paper: "123" on a blank one. */
  slipCodeType?: Text;
  codeline?: Text;
  postalCurrentAccount?: Text;
  sender?: {
    name?: Text;
    lastName?: Text;
    address?: { street?: Text; zipCode?: Text; city?: Text; region?: Text } | null;
  } | null;
  recipient?: { name?: Text; lastName?: Text } | null;
  fees?: number | string | null;
  postalFees?: number | string | null;
  totalFees?: number | string | null;
  /** How it came in: "App", or otherwise. */
  channel?: Text;
  postalReceipt?: { postalOffice?: Text; postalSectionNumber?: Text; acceptanceDate?: Text; progressive?: Text } | null;
  postalSlip?: { refundType?: Text } | null;
}

/** A blank slip says only what the payer writes on it; the others come with all but the payer. */
export type PostalBillType = 'BIANCO' | 'PREMARCATO';

const BLANK = '123';

export const postalBillTypeOf = ({ slipCodeType }: Slip): PostalBillType =>
  slipCodeType === BLANK ? 'BIANCO' : 'PREMARCATO';

/** The code that goes out for a slip; a blank one has no other. */
export const slipCodeOf = (type: PostalBillType, documentType: string): string =>
  type === 'BIANCO' ? BLANK : documentType;
