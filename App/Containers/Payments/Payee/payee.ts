import type { RecipientSender, RecipientSenderCurrentAccount } from '../../../Models/payments';
import { withoutBlanks } from '../../../Utils/text';
import type { WireTransferItem } from '../AddressBook/records';

/** The kinds of transfers. Each needs other data about the payee. */
export type PayeeKind = 'sepa' | 'extraSepa' | 'taxRelief' | 'standingOrder';

interface PayeeValues {
  nome: string;
  ragioneSociale: string;
  iban: string;
  fiscalCode: string;
  swift: string;
  indirizzo: string;
  email: string;
  note: string;
}

export const valuesOf = ({ contact, ...payee }: WireTransferItem = {}): PayeeValues => ({
  nome: contact?.name ?? '',
  ragioneSociale: contact?.lastName ?? '',
  iban: payee.iban ?? '',
  fiscalCode: payee.fiscalCode ?? '',
  swift: payee.swift ?? '',
  indirizzo: payee.indirizzo ?? '',
  email: withoutBlanks(contact?.email ?? ''),
  note: (payee.notes ?? '').trim(),
});

/** The payee from the form. Keeps the data of `before` that the form has no field for. */
export const payeeOf = (values: PayeeValues, before: WireTransferItem = {}): WireTransferItem => ({
  via: '',
  civico: '',
  cap: '',
  city: '',
  region: '',
  reason: '',
  ...before,
  contact: {
    alias: values.ragioneSociale,
    name: values.nome,
    lastName: values.ragioneSociale,
    email: values.email,
  },
  iban: values.iban,
  fiscalCode: values.fiscalCode,
  swift: values.swift,
  indirizzo: values.indirizzo,
  notes: values.note,
});

/** The form's fields that `payeeChange` can change in a saved payee. */
const updatableFields = ['nome', 'ragioneSociale', 'iban', 'email', 'note'] satisfies (keyof PayeeValues)[];

/** Whether the address book's entry for this payee needs an update. */
export function hasChanged(payee: WireTransferItem, saved: WireTransferItem): boolean {
  const [now, before] = [valuesOf(payee), valuesOf(saved)];
  return updatableFields.some((field) => now[field].trim() !== before[field].trim());
}

export const oldPayeeOf = (
  { name, lastName, email, fiscalCode, addressInfo }: RecipientSender,
  account?: RecipientSenderCurrentAccount | null,
): WireTransferItem => ({
  contact: { alias: lastName, name, lastName, email },
  iban: account?.iban,
  fiscalCode,
  via: addressInfo?.street,
  civico: addressInfo?.streetNumber,
  cap: addressInfo?.zipCode,
});
