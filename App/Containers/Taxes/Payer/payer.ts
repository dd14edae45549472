import type { Registry } from '../../../Models/customer';
import { newTaxPaymentPayer } from '../../../Models/payments';
import type { TaxPaymentPayerExtended } from '../../../Models/payments';
import { toText } from '../../../Utils/text';
import { isCFBornForeignCountries, ValidationPatterns } from '../../../Utils/validation';
import type { AddressBookEntry } from '../../Payments/AddressBook/records';
import type { KnownPayer } from '../records';
import { texts } from './texts';

export interface TaxPayer extends AddressBookEntry {
  /** The fiscal code, or a company's VAT number. It identifies the entry. */
  fiscalcode?: string | null;
  /** The province and the city of the fiscal domicile. */
  areaCode?: string | null;
  cityCode?: string | null;
  /** The fiscal code of the co-obligor, who is also liable for the tax. `identificationCode` is their role. */
  boundedFiscalCode?: string | null;
  identificationCode?: string | null;
}

/** The values in the form for a new payer. Province and city are a company's seat. */
export interface PayerValues {
  name: string;
  ragioneSociale: string;
  fiscalCode: string;
  foreignCity: string;
  province?: string;
  city?: string;
}

export const noValues: PayerValues = { name: '', ragioneSociale: '', fiscalCode: '', foreignCity: '' };

export interface PersonalData {
  birth?: Partial<TaxPaymentPayerExtended['birth']> | null;
  gender?: string | null;
}

const MAX_LENGTH = { name: 20, lastName: 24 };

/** 1 January 1970 at 10:00 in Italy. Companies have no birthday, but the bank requires one. */
const NO_BIRTHDAY = 32_400_000;

export const isPerson = (fiscalCode: string | null | undefined): boolean => fiscalCode?.length === 16;

/** The fiscal code of a company consists of 11 digits, and the bank may send it as a number. */
export const toFiscalCode = (code: string | number | null | undefined): string => toText(code, 11);

const namesOf = (name?: string | null, lastName?: string | null) => ({
  name: name?.slice(0, MAX_LENGTH.name),
  lastName: lastName?.slice(0, MAX_LENGTH.lastName),
});

export function payerFromRegistry(registry: Registry | null | undefined): TaxPaymentPayerExtended {
  const { name, surname, fiscalNumber, sex, birthDate, birthCity, birthCountry, birthDistrictCode } = registry ?? {};
  const payer = newTaxPaymentPayer();
  const place = { city: birthCity, province: birthDistrictCode };
  return {
    ...payer,
    ...namesOf(name, surname),
    fiscalCode: fiscalNumber ?? undefined,
    gender: sex,
    birth: { ...place, date: birthDate, country: birthCountry ?? null },
    address: { ...payer.address, ...place },
  };
}

/** Fills in a company's seat. The tax services expect it also as the place of birth. */
function withSeat(payer: TaxPaymentPayerExtended, city?: string | null, province?: string | null) {
  const place = { city, province };
  const birth = { ...payer.birth, ...place, date: NO_BIRTHDAY };
  return { ...payer, birth, address: { ...payer.address, ...place } };
}

/**
 * Creates a payer from an entry of the address book. Entries of persons lack some data, which `withPersonalData` adds.
 */
export function payerFromEntry({ fiscalcode, contact, cityCode, areaCode }: TaxPayer): TaxPaymentPayerExtended {
  const payer = {
    ...newTaxPaymentPayer(),
    ...namesOf(contact?.name, contact?.lastName),
    fiscalCode: fiscalcode ?? undefined,
  };
  return isPerson(fiscalcode) ? payer : { ...withSeat(payer, cityCode, areaCode), gender: null };
}

export function payerFromValues({ name, ragioneSociale, fiscalCode, city, province }: PayerValues) {
  const payer = { ...newTaxPaymentPayer(), name, lastName: ragioneSociale, fiscalCode };
  return isPerson(fiscalCode) ? payer : { ...withSeat(payer, city, province), gender: '' };
}

/**
 * Adds the bank's data about a person. `foreignCity` is the typed place of birth: for people born abroad the bank knows
 * only the country.
 */
export function withPersonalData(
  payer: TaxPaymentPayerExtended,
  { birth, gender }: PersonalData,
  foreignCity?: string,
): TaxPaymentPayerExtended {
  const isForeign = !!foreignCity && isCFBornForeignCountries(payer.fiscalCode);
  const city = isForeign ? foreignCity : birth?.city;
  return {
    ...payer,
    gender,
    birth: { country: null, ...birth, ...(isForeign && { city }) },
    address: { ...payer.address, city, province: birth?.province },
  };
}

export function payerFromPayment({ fiscalCode_enc: _, ...known }: KnownPayer): TaxPaymentPayerExtended {
  const payer = newTaxPaymentPayer();
  return {
    ...payer,
    ...known,
    ...namesOf(known.name, known.lastName),
    ...(known.fiscalCode && { fiscalCode: toFiscalCode(known.fiscalCode) }),
    address: { ...payer.address, ...known.address },
    birth: { ...payer.birth, ...known.birth },
  };
}

const tooLong = (maxLength: number) => `La lunghezza massima è ${maxLength} caratteri`;

export function nameProblem(name: string, isRequired: boolean): string | undefined {
  if (!name) return isRequired ? texts.missing : undefined;
  if (!/^[a-zA-Z ]*$/.test(name)) return texts.wrong;
  return name.length > MAX_LENGTH.name ? tooLong(MAX_LENGTH.name) : undefined;
}

export function companyProblem(name: string): string | undefined {
  if (!name) return texts.missing;
  if (!ValidationPatterns.RAG_SOC_EXTENDED.test(name)) return texts.wrong;
  return name.length > MAX_LENGTH.lastName ? tooLong(MAX_LENGTH.lastName) : undefined;
}

/**
 * The fiscal code of a person. The tax office can replace its digits by certain letters. A small "l" is accepted only
 * in the year.
 */
const personalCode =
  /^[a-zA-Z]{6}[0-9lLmMnNpPqQrRsStTuUvV]{2}[a-zA-Z][0-9LmMnNpPqQrRsStTuUvV]{2}[a-zA-Z][0-9LmMnNpPqQrRsStTuUvV]{3}[a-zA-Z]$/;

export function codeProblem(code: string): string | undefined {
  if (!code) return texts.missing;
  return /^\d{11}$/.test(code) || personalCode.test(code) ? undefined : texts.wrong;
}

export function townProblem(town: string): string | undefined {
  if (!town) return texts.missing;
  if (!ValidationPatterns.FOREIGN_CITY.test(town)) return texts.wrong;
  return town.length > 25 ? texts.longTown : undefined;
}

export interface PayerRules {
  /** The form asks for a company's province and city. */
  asksForPlace?: boolean;
  /** When the first name is required. Undefined: never. */
  wantsName?: 'always' | 'person';
  isOptional?: boolean;
}

export const isEmptyPayer = ({ name, ragioneSociale, fiscalCode }: PayerValues) =>
  !name && !ragioneSociale && !fiscalCode;

/** Whether the first name is required. A fiscal code of 11 characters counts as a company's, even if it is invalid. */
export const needsName = ({ fiscalCode }: PayerValues, { wantsName }: PayerRules): boolean =>
  wantsName === 'always' || (wantsName === 'person' && fiscalCode.length !== 11);

export const needsPlace = ({ fiscalCode }: PayerValues, { asksForPlace }: PayerRules): boolean =>
  !!asksForPlace && /^\d{11}$/.test(fiscalCode);

export function isPayerReady(values: PayerValues, rules: PayerRules): boolean {
  if (rules.isOptional && isEmptyPayer(values)) return true;
  const { name, ragioneSociale, fiscalCode, foreignCity, province, city } = values;
  return (
    nameProblem(name, needsName(values, rules)) === undefined &&
    companyProblem(ragioneSociale) === undefined &&
    codeProblem(fiscalCode) === undefined &&
    (!isCFBornForeignCountries(fiscalCode) || townProblem(foreignCity) === undefined) &&
    (!needsPlace(values, rules) || (!!province && !!city))
  );
}
