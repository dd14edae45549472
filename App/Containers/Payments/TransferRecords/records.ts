import type {
  RecipientSender,
  RecipientSenderCurrentAccount,
  TransferStatus,
  TransferType,
} from '../../../Models/payments';

/** The bank's records of transfers. Any field may be missing. Times are in milliseconds. */

export interface TransferSummary {
  identificationKey?: string | null;
  category?: TransferType | null;
  /** The app sends this value back unchanged. */
  applicativeChannel?: string | null;
  instantPaymentFlag?: boolean | string | null;
  operationTransferStatus?: TransferStatus | null;
  /** In cents. The bank's answer has euros. */
  amount?: number | null;
  insertDate?: number | null;
  recipient?: RecipientSender | null;
  recipientCurrentAccount?: RecipientSenderCurrentAccount | null;
  urgencyFlag?: string | null;
  beneficiaryType?: string | null;
  /** The paying account, added by the app. */
  dossierNumber?: string;
}

/** The details of a transfer. They also prefill the form that repeats or changes the transfer. */
export interface TransferDetail {
  identificationKey?: string | null;
  applicativeChannel?: string | null;
  operationTransferStatus?: TransferStatus | null;
  /** "1" if the transfer is urgent. */
  urgencyFlag?: string | null;
  /** "1" if the transfer can be revoked. */
  reference?: string | null;
  executionDate?: number | null;
  effectiveExecutionDate?: number | null;
  creditCurrencyDate?: number | null;
  /** In euros. Convert with `centsOf`. */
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
  /** The law that grants the tax relief. */
  lawTypeFlag?: string | null;
  recurringPlan?: {
    periodicity?: string | null;
    fixedChargeCurrencyDate?: string | number | null;
    firstPaymentDate?: number | null;
    lastPaymentDate?: number | null;
  } | null;
}
