import type { Address } from '../../../Models/customer';
import { ITALY } from '../../../Utils/nations';
import { getPersonalData } from '../ProfileEdit/personalData';
import type { PersonalData, Profile } from '../ProfileEdit/personalData';

/** The address form's values. Missing fields are empty texts. */
export type TypedAddress = Record<'nation' | 'postalCode' | 'street' | 'number' | 'city' | 'province', string>;

export interface Addresses {
  residence: TypedAddress;
  domicile: TypedAddress;
}

const typed = ({ nation, postalCode, street, number, city, province }: Address): TypedAddress => ({
  nation: nation ?? '',
  postalCode: postalCode ?? '',
  street: street ?? '',
  number: number ?? '',
  city: city ?? '',
  province: province ?? '',
});

export function addressesOf(profile: Profile): Addresses {
  const { residence, domicile } = getPersonalData(profile);
  return { residence: typed(residence), domicile: typed(domicile) };
}

/** Customers can only edit Italian addresses. Without a country an address counts as foreign until Italy is chosen. */
export const isForeign = ({ nation }: TypedAddress): boolean => nation !== ITALY;

export const isHouseNumber = (text: string): boolean => /^[\da-z/]*$/i.test(text);

/** A foreign address can't be edited, so only its country is checked. */
export function isComplete(address: TypedAddress): boolean {
  if (isForeign(address)) return address.nation !== '';
  const { street, number, postalCode, city } = address;
  return !!street.trim() && !!number && isHouseNumber(number) && /^\d{5}$/.test(postalCode) && !!city;
}

/** If an address was stored without a town, the app fills in the town of its postcode. That doesn't count as a move. */
export function hasMoved(now: TypedAddress, stored: TypedAddress): boolean {
  const before = stored.city ? stored : { ...stored, city: now.city, province: now.province };
  return (Object.keys(now) as (keyof TypedAddress)[]).some((field) => now[field] !== before[field]);
}

export const changedBy = ({ residence, domicile }: Addresses, documentId?: string): Partial<PersonalData> => ({
  residence: isForeign(residence) ? { ...residence, postalCode: '', province: 'EE' } : residence,
  domicile,
  residenceDocument: { identificationNumber: documentId, docType: 1 },
});
