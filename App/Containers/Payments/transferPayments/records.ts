import type {
  RecipientSender,
  RecipientSenderCurrentAccount,
  TransferStatus,
  TransferType,
} from '../../../Models/payments';

/** The bank's records of transfers. Any field may be missing. Times are milliseconds. */

/** A transfer as the lists have it. */
export interface TransferSummary {
  identificationKey?: string | null;
  category?: TransferType | null;
  /** Goes back as it came. */
  applicativeChannel?: string | null;
  instantPaymentFlag?: boolean | string | null;
  operationTransferStatus?: TransferStatus | null;
  /** Cents, once it has come in. */
  amount?: number | null;
  insertDate?: number | null;
  recipient?: RecipientSender | null;
  recipientCurrentAccount?: RecipientSenderCurrentAccount | null;
  urgencyFlag?: string | null;
  beneficiaryType?: string | null;
  /** The current account whose list it stands in: the app notes it. */
  dossierNumber?: string;
}

/** A transfer as its own page has it, and as it goes back to be taken back or paid again. */
export interface TransferDetail {
  identificationKey?: string | null;
  applicativeChannel?: string | null;
  operationTransferStatus?: TransferStatus | null;
  /** "1": urgent. */
  urgencyFlag?: string | null;
  /** "1": can be taken back. */
  reference?: string | null;
  executionDate?: number | null;
  effectiveExecutionDate?: number | null;
  creditCurrencyDate?: number | null;
  /** Euros: `centsOf` reads them. */
  amount?: number | string | null;
  fees?: number | string | null;
  currency?: string | null;
  reason?: string | null;
  croCode?: string | null;
  criCode?: string | null;
  sender?: RecipientSender | null;
  senderCurrentAccount?: RecipientSenderCurrentAccount | null;
  recipient?: RecipientSender | null;
  recipientCurrentAccount?: RecipientSenderCurrentAccount | null;
  beneficiaryType?: string | null;
  beneficiaryFiscalCode?: string[] | null;
  /** Of a condominium that claims a tax relief, and of who acts for it. */
  beneficiaryName?: string | null;
  administratorFiscalCode?: string | null;
  /** The law that grants the relief. */
  lawTypeFlag?: string | null;
  recurringPlan?: {
    periodicity?: string | null;
    fixedChargeCurrencyDate?: string | number | null;
    firstPaymentDate?: number | null;
    lastPaymentDate?: number | null;
  } | null;
}
