/** The address books that the bank keeps for each customer, by the name that their addresses give them. */
export type AddressBookKind = 'wireTransfers' | 'taxPayments' | 'phoneRivedos' | 'postalSlips';

/** Who an entry is about. */
export interface AddressBookContact {
  alias?: string | null;
  name?: string | null;
  lastName?: string | null;
  email?: string | null;
}

/** What entries of all kinds have. */
export interface AddressBookEntry {
  contact?: AddressBookContact | null;
}

/** A payee of transfers: so the bank lists them, and so each form of transfers gets the chosen one. */
export interface WireTransferItem extends AddressBookEntry {
  /** Out of the SEPA area the account's number. It names the entry. */
  iban?: string | null;
  swift?: string | null;
  notes?: string | null;
  reason?: string | null;
  fiscalCode?: string | null;
  indirizzo?: string | null;
  via?: string | null;
  civico?: string | null;
  cap?: string | null;
  city?: string | null;
  /** The province's two letters. */
  region?: string | null;
}
