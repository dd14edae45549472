/** The customer's address books, one for each kind of payment. Entries are kept as the app writes them. */

export type BookKind = 'wireTransfers' | 'taxPayments' | 'phoneRivedos' | 'postalSlips';

export interface Contact {
  contact?: { alias?: string; name?: string; lastName?: string; email?: string };
  [field: string]: unknown;
}

export type AddressBooks = Partial<Record<BookKind, Contact[]>>;

interface Book {
  /** What its services call an entry. */
  item: string;
  /** The field that tells entries apart. */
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

/** Instead of an entry with the same key. */
export function saveContact(all: AddressBooks, kind: BookKind, entry: Contact): void {
  dropContact(all, kind, keyOf(kind, entry));
  (all[kind] ??= []).push(entry);
}
