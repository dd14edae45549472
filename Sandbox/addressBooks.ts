/** The customer's address books, one for each kind of payment. The bank stores contacts as the app sends them. */

export type BookKind = 'wireTransfers' | 'taxPayments' | 'phoneRivedos' | 'postalSlips';

export interface Contact {
  contact?: { alias?: string; name?: string; lastName?: string; email?: string };
  [field: string]: unknown;
}

export type AddressBooks = Partial<Record<BookKind, Contact[]>>;

interface Book {
  /** The field that holds a contact in the service's requests and answers. */
  item: string;
  /** The field that identifies a contact. */
  key: string;
}

export const books: Record<BookKind, Book> = {
  wireTransfers: { item: 'wireTransferItem', key: 'iban' },
  taxPayments: { item: 'taxPaymentItem', key: 'fiscalcode' },
  phoneRivedos: { item: 'phoneRivedoItem', key: 'rivedoNumber' },
  postalSlips: { item: 'postalSlipItem', key: 'accountNumber' },
};

export const isBookKind = (kind = ''): kind is BookKind => Object.hasOwn(books, kind);

export const keyOf = (kind: BookKind, entry: Contact): string => String(entry[books[kind].key] ?? '');

export const findContact = (all: AddressBooks, kind: BookKind, key?: string): Contact | undefined =>
  all[kind]?.find((entry) => keyOf(kind, entry) === key);

export function dropContact(all: AddressBooks, kind: BookKind, key?: string): void {
  all[kind] = all[kind]?.filter((entry) => keyOf(kind, entry) !== key);
}

/** Adds the contact. A contact with the same key is replaced. */
export function saveContact(all: AddressBooks, kind: BookKind, entry: Contact): void {
  dropContact(all, kind, keyOf(kind, entry));
  (all[kind] ??= []).push(entry);
}
