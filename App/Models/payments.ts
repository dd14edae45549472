/**
 * What the bank says about payments, and how the customer reads it. A code that a table lacks has no label. The filters of
 * the lists offer the labels in the order of these tables.
 */
type Labels = Record<string, string>;

/** What the customer reads for a code; nothing for one that the table lacks. */
export const labelOf = (labels: Labels, code: string | null | undefined): string =>
  code && Object.hasOwn(labels, code) ? (labels[code] ?? '') : '';

// Transfers

export type TransferType =
  | 'WIRE_TRANSFER'
  | 'INSTANT_WIRE_TRANSFER'
  | 'INTERNAL_TRANSFER'
  | 'RECURRING_WIRE_TRANSFER'
  | 'RECURRING_INTERNAL_TRANSFER'
  | 'TAX_RELIEF_WIRE_TRANSFER'
  | 'NO-SEPA';

export const TransferTypeLabel: Labels = {
  WIRE_TRANSFER: 'Bonifico Sepa',
  INSTANT_WIRE_TRANSFER: 'Bonifico Sepa istantaneo',
  INTERNAL_TRANSFER: 'Giroconto',
  RECURRING_WIRE_TRANSFER: 'Ordine permanente di bonifico',
  RECURRING_INTERNAL_TRANSFER: 'Giroconto ricorrente',
  TAX_RELIEF_WIRE_TRANSFER: 'Agevolazione fiscale',
  // With a hyphen, unlike the others.
  'NO-SEPA': 'Bonifico extra SEPA',
} satisfies Record<TransferType, string>;

export type TransferStatus = 'DELETED' | 'REVERSAL' | 'EXECUTED' | 'RUNNING' | 'FORWARDED' | 'BOOKED' | 'REFUSED';

export const TransferStatusLabel: Labels = {
  DELETED: 'Eliminata',
  REVERSAL: 'Eliminata',
  EXECUTED: 'Eseguita',
  RUNNING: 'In esecuzione',
  FORWARDED: 'In esecuzione',
  BOOKED: 'Prenotata',
  REFUSED: 'Rifiutata',
} satisfies Record<TransferStatus, string>;

export const Periodicity: Labels = {
  MONTHLY: 'Mensile',
  BIMONTHLY: 'Bimestrale',
  TRIMONTHLY: 'Trimestrale',
  FOURMONTHLY: 'Quadrimestrale',
  SIXMONTHLY: 'Semestrale',
  YEARLY: 'Annuale',
};

/** The states of a transfer out of the SEPA area, which come as the customer reads them. */
export const extraSepaTransferStatuses = ['Assegnato', 'In corso', 'Sospeso', 'Risolto', 'Chiuso', 'Annullato'];

/** Who sends or gets a transfer. */
export interface RecipientSender {
  name?: string | null;
  lastName?: string | null;
  fiscalCode?: string | null;
  email?: string | null;
  addressInfo?: {
    street?: string | null;
    streetNumber?: string | null;
    zipCode?: string | null;
    city?: string | null;
    region?: string | null;
  } | null;
}

export interface RecipientSenderCurrentAccount {
  iban?: string | null;
  countryCode?: string | null;
  checkDigit?: string | null;
  cinCode?: string | null;
  abiCode?: string | null;
  cabCode?: string | null;
  accountNumber?: string | null;
  accountName?: string | null;
  bic?: string | null;
  bank?: string | null;
  agency?: string | null;
}

// Direct debits

/** A creditor's mandate, or an order on one. Times are milliseconds. */
export interface SepaDirectDebits {
  accountNumber?: string | null;
  applicativeChannel?: string | null;
  companyId?: string | null;
  companyName?: string | null;
  /** Goes back to ask for the details. */
  identificationKey?: string | null;
  /** In any case of letters. */
  mandateId?: string | null;
  /** In any case of letters: the tables below want capitals. */
  status?: string | null;
  /** "MAN", or what is asked for: "REQ EXECUTION" the mandate itself, "REQ REVOKE" its end. */
  type?: string | null;
  insertDate?: number | null;
  executionDate?: number | null;
  closureDate?: number | null;
  /** When the latest order on the mandate came in, which the app notes here. */
  lastInsertDate?: number | null;
}

type MandateStatus =
  'ACTIVE' | 'UNBLOCKED' | 'BLOCKED' | 'REVOKED' | 'CANCELED' | 'REFUSED' | 'BOOKED' | 'RUNNING' | 'FORWARDED';

export const Typology: Labels = {
  ACTIVE: 'Attivo',
  UNBLOCKED: 'Sbloccato',
  BLOCKED: 'Bloccato',
  REVOKED: 'Chiuso',
  CANCELED: 'Cancellato',
  REFUSED: 'Rifiutato',
  BOOKED: 'In attivazione',
  RUNNING: 'In attivazione',
  FORWARDED: 'In attivazione',
} satisfies Record<MandateStatus, string>;

/** The colour of a mandate's tag; blocked and closed ones have none. */
export const TagTypeTypology: Record<string, 'ok' | 'ko' | 'progress'> = {
  ACTIVE: 'ok',
  UNBLOCKED: 'ok',
  CANCELED: 'ko',
  REFUSED: 'ko',
  BOOKED: 'progress',
  RUNNING: 'progress',
  FORWARDED: 'progress',
};

export const StateDotTypology: Record<string, 'active' | 'blocked' | 'temporary'> = {
  ACTIVE: 'active',
  UNBLOCKED: 'active',
  BLOCKED: 'blocked',
  REVOKED: 'blocked',
  CANCELED: 'blocked',
  REFUSED: 'blocked',
  BOOKED: 'temporary',
  RUNNING: 'temporary',
  FORWARDED: 'temporary',
};

/** What a mandate is shown as while its revocation is under way, whatever its status. */
export const REVOCATION_LABEL = 'In esecuzione revoca';

/** All that a mandate can be shown as, in the order of the filter. */
export const directDebitsStatuses = [
  'In attivazione',
  'Attivo',
  'Sbloccato',
  'Rifiutato',
  'Chiuso',
  REVOCATION_LABEL,
  'Bloccato',
  'Cancellato',
];

/** By the creditor's `advancedCompanyFlag`. */
export const Seda: Labels = { A: 'SEDA avanzato', B: 'SEDA', N: 'No SEDA' };

// Taxes

export type TaxPaymentType = 'F_24_SEMPLIFICATO_TAX' | 'F_24_TAX' | 'F_23_TAX';

/** A suspended one is a draft. */
export type F2324Status = 'DELETED' | 'REVERSAL' | 'EXECUTED' | 'RUNNING' | 'FORWARDED' | 'REFUSED' | 'SUSPENDED';

export const F23F24StatusLabel: Labels = {
  DELETED: 'Eliminata',
  REVERSAL: 'Eliminata',
  EXECUTED: 'Eseguita',
  RUNNING: 'In esecuzione',
  FORWARDED: 'In esecuzione',
  REFUSED: 'Rifiutata',
  SUSPENDED: 'In sospeso',
} satisfies Record<F2324Status, string>;

/** Who pays a tax. The services want these fields even when they are empty. */
export interface TaxPaymentPayerExtended {
  /** The company's name, where a company pays. */
  lastName?: string;
  name?: string;
  fiscalCode?: string;
  /** Missing where a company pays. */
  gender?: string | null;
  email: string | null;
  address: {
    street: string | null;
    streetNumber: string | null;
    zipCode: string | null;
    country: string | null;
    city?: string | null;
    province?: string | null;
  };
  /** The date as the bank gives it. */
  birth: { country: string | null; date?: number | string | null; city?: string | null; province?: string | null };
}

export const newTaxPaymentPayer = (): TaxPaymentPayerExtended => ({
  email: null,
  address: { street: null, streetNumber: null, zipCode: null, country: null },
  birth: { country: null },
});

// Phone top-ups

/** By the status in small letters. */
export const phoneStatusLabel: Labels = {
  draft: 'In esecuzione',
  processing: 'In esecuzione',
  processed: 'In esecuzione',
  checkicbpirequired_cc: 'In esecuzione',
  checkicbpirequired_cm: 'In esecuzione',
  executed: 'Eseguita',
  payed: 'Eseguita',
  failed: 'Rifiutata',
  error: 'Rifiutata',
  reversalbankrequired: 'Rifiutata',
  reversalcardrequired: 'Rifiutata',
  reversaldone: 'Rifiutata',
};
