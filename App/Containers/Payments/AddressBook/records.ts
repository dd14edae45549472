/** The address books that the bank keeps for each customer, by the name that their addresses give them. */
export type AddressBookKind = 'wireTransfers' | 'taxPayments' | 'phoneRivedos' | 'postalSlips';

/** A payee of transfers: so the bank lists them, and so each form of transfers gets the chosen one. */
export interface WireTransferItem {
  contact: { alias: string; name: string; lastName: string; email: string };
  /** Out of the SEPA area the account's number. It names the entry. */
  iban?: string;
  swift: string;
  notes: string;
  reason: string;
  fiscalCode: string;
  indirizzo: string;
  via: string;
  civico: string;
  cap: string;
  city: string;
  /** The province's two letters. */
  region: string;
}
