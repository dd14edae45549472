import type { TrackedRequest } from '../../../Components/ZynList';
import type { SepaDirectDebits } from '../../../Models/payments';
import type { DateLike } from '../../../Utils/dates';

/** What a list of payments reads of the bank's records. Amounts are cents, but for slips. */

type Text = string | null;

interface Person {
  name?: Text;
  lastName?: Text;
}

interface Transfer {
  category?: Text;
  recipient?: Person | null;
  /** Whom a standing order goes to. */
  recipientCurrentAccount?: { accountName?: Text } | null;
  insertDate?: number | null;
  immissionDate?: number | null;
  amount?: number | null;
  operationTransferStatus?: Text;
  /** Of transfers out of the SEPA area, as the customer reads it. */
  status?: Text;
  /** The account that it is of. */
  dossierNumber?: string;
}

interface PhoneRecharge {
  recipient?: { name?: Text; surname?: Text } | null;
  rivedoCompany?: { name?: Text } | null;
  rivedoNumber?: Text;
  insertDate?: number | null;
  amount?: number | null;
  operationPaymentStatus?: Text;
}

interface RoundUp {
  merchant?: Text;
  insertDate?: number | null;
  amount?: number | null;
}

interface Porting {
  portingIban?: Text;
  portingBankName?: Text;
  executeDate?: DateLike | null;
  dossierStatus?: Text;
}

interface Consent {
  tppName?: Text;
  validUntil?: DateLike | null;
  consentStatus?: Text;
  consentType?: Text;
}

interface TolvenaPayment {
  descForView?: Text;
  counterparty?: string;
  executionDate?: DateLike | null;
  amount?: number | string | null;
}

interface TolvenaPlan {
  description?: Text;
  executionDate?: DateLike | null;
  installmentAmount?: number | null;
}

interface TaxPayment {
  payer?: Person | Person[] | null;
  category?: Text;
  insertDate?: number | null;
  totalAmount?: number | null;
  operationPaymentStatus?: Text;
}

interface PostalSlip {
  type?: Text;
  insertDate?: number | null;
  senderCurrentAccount?: { accountNumber?: Text } | null;
  accountNumber?: Text;
  senderIdCard?: { idCard?: Text } | null;
  /** Euros. */
  amount?: number | null;
  operationPaymentStatus?: Text;
}

/** The kinds of lists, and what each lists. */
export interface Records {
  BONIFICO_SEPA_AGEV_FISCALI: Transfer;
  BONIFICO_EXTRA_SEPA: Transfer;
  BONIFICO_RICORRENTE: Transfer;
  GIROCONTO: Transfer;
  GIROCONTO_RICORRENTI: Transfer;
  RICARICA_TELEFONICA: PhoneRecharge;
  /** Sums put aside by rounding payments up. */
  BICANTO: RoundUp;
  /** Requests to bring an account over from another bank. */
  ULVESTA: Porting;
  ADDEBITI_DIRETTI: SepaDirectDebits;
  /** Consents given to payment providers outside the bank. */
  THIRD_PART: Consent;
  /** Payments that can be split into instalments, and those that have been. */
  TOLVENA_MOV_RATEIZZABILI: TolvenaPayment;
  TOLVENA_MOV_RATEIZZATI: TolvenaPlan;
  PENDING_REQUESTS: TrackedRequest & { title?: string };
  TAX_PAYMENT: TaxPayment;
  BOLLETTINO: PostalSlip;
}

export type TransactionType = keyof Records;
