import type {
  RecipientSender,
  RecipientSenderCurrentAccount,
  TransferStatus,
  TransferType,
} from '../../../Models/payments';

/** The bank's records of transfers. Any field may be missing. Times are milliseconds. */

/** A transfer in a list. */
export interface TransferSummary {
  identificationKey?: string | null;
  category?: TransferType | null;
  /** Sent back unchanged. */
  applicativeChannel?: string | null;
  instantPaymentFlag?: boolean | string | null;
  operationTransferStatus?: TransferStatus | null;
  /** Cents. The bank's answer has euros. */
  amount?: number | null;
  insertDate?: number | null;
  recipient?: RecipientSender | null;
  recipientCurrentAccount?: RecipientSenderCurrentAccount | null;
  urgencyFlag?: string | null;
  beneficiaryType?: string | null;
  /** The paying account, added by the app. */
  dossierNumber?: string;
}

/** The details of a transfer. Also the start of a form that repeats or changes it. */
export interface TransferDetail {
  identificationKey?: string | null;
  applicativeChannel?: string | null;
  operationTransferStatus?: TransferStatus | null;
  /** "1": urgent. */
  urgencyFlag?: string | null;
  /** "1": can be revoked. */
  reference?: string | null;
  executionDate?: number | null;
  effectiveExecutionDate?: number | null;
  creditCurrencyDate?: number | null;
  /** Euros. Use `centsOf`. */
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
  /** The condominium that claims a tax relief. */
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
