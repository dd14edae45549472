/** The customer's address books, by their names in the services' paths. */
export type AddressBookKind = 'wireTransfers' | 'taxPayments' | 'phoneRivedos' | 'postalSlips';

interface AddressBookContact {
  alias?: string | null;
  name?: string | null;
  lastName?: string | null;
  email?: string | null;
}

/** The fields that the entries of all address books have. */
export interface AddressBookEntry {
  contact?: AddressBookContact | null;
}

/** A saved payee of transfers. */
export interface WireTransferItem extends AddressBookEntry {
  /** Identifies the entry. For payees outside the SEPA area this is an account number. */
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
  /** The province, two letters. */
  region?: string | null;
}
