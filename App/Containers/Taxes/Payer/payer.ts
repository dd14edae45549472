import type { Registry } from '../../../Models/customer';
import { newTaxPaymentPayer } from '../../../Models/payments';
import type { TaxPaymentPayerExtended } from '../../../Models/payments';
import { isCFBornForeignCountries, ValidationPatterns } from '../../../Utils/validation';
import type { AddressBookEntry } from '../../Payments/AddressBook/records';
import type { KnownPayer } from '../records';
import { texts } from './texts';

/** An entry of the address book. */
export interface TaxPayer extends AddressBookEntry {
  /** Or a company's VAT number. It identifies the entry. */
  fiscalcode?: string | null;
  /** The fiscal domicile. */
  areaCode?: string | null;
  cityCode?: string | null;
  /** The co-obligor, and their role. */
  boundedFiscalCode?: string | null;
  identificationCode?: string | null;
}

/** The form for a new payer. Province and city are a company's seat. */
export interface PayerValues {
  name: string;
  ragioneSociale: string;
  fiscalCode: string;
  foreignCity: string;
  province?: string;
  city?: string;
}

export const noValues: PayerValues = { name: '', ragioneSociale: '', fiscalCode: '', foreignCity: '' };

/** The bank's data for a fiscal code. */
export interface PersonalData {
  birth?: Partial<TaxPaymentPayerExtended['birth']> | null;
  gender?: string | null;
}

/** The services' limits for names. */
const MOST = { name: 20, lastName: 24 };

/** 1 January 1970 at 10:00 in Italy: companies have no birthday, and the bank wants one. */
const NO_BIRTHDAY = 32_400_000;

export const isPerson = (fiscalCode: string | null | undefined): boolean => fiscalCode?.length === 16;

const namesOf = (name?: string | null, lastName?: string | null) => ({
  name: name?.slice(0, MOST.name),
  lastName: lastName?.slice(0, MOST.lastName),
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

/** The services expect a company's seat as its place of birth. */
function companyIn(payer: TaxPaymentPayerExtended, city?: string | null, province?: string | null) {
  const place = { city, province };
  const birth = { ...payer.birth, ...place, date: NO_BIRTHDAY };
  return { ...payer, birth, address: { ...payer.address, ...place } };
}

/** A person's data are incomplete: `withPersonalData` adds the rest. */
export function payerFromEntry({ fiscalcode, contact, cityCode, areaCode }: TaxPayer): TaxPaymentPayerExtended {
  const payer = {
    ...newTaxPaymentPayer(),
    ...namesOf(contact?.name, contact?.lastName),
    fiscalCode: fiscalcode ?? undefined,
  };
  return isPerson(fiscalcode) ? payer : { ...companyIn(payer, cityCode, areaCode), gender: null };
}

export function payerFromValues({ name, ragioneSociale, fiscalCode, city, province }: PayerValues) {
  const payer = { ...newTaxPaymentPayer(), name, lastName: ragioneSociale, fiscalCode };
  return isPerson(fiscalCode) ? payer : { ...companyIn(payer, city, province), gender: '' };
}

/** `foreignCity`: for a person born abroad the bank knows only the country. */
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

/** The payer of an old payment, in the forms' format. */
export function payerBefore({ fiscalCode_enc: _, ...known }: KnownPayer): TaxPaymentPayerExtended {
  const payer = newTaxPaymentPayer();
  return {
    ...payer,
    ...known,
    ...namesOf(known.name, known.lastName),
    address: { ...payer.address, ...known.address },
    birth: { ...payer.birth, ...known.birth },
  };
}

const tooLong = (most: number) => `La lunghezza massima è ${most} caratteri`;

export function nameProblem(name: string, isRequired: boolean): string | undefined {
  if (!name) return isRequired ? texts.missing : undefined;
  if (!/^[a-zA-Z ]*$/.test(name)) return texts.wrong;
  return name.length > MOST.name ? tooLong(MOST.name) : undefined;
}

export function companyProblem(name: string): string | undefined {
  if (!name) return texts.missing;
  if (!ValidationPatterns.RAG_SOC_EXTENDED.test(name)) return texts.wrong;
  return name.length > MOST.lastName ? tooLong(MOST.lastName) : undefined;
}

/** A small "l" replaces a digit only in the year. */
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
  /** The form asks for a company's seat. */
  asksForPlace?: boolean;
  /** Whether the first name is required: always, only for persons, or never. */
  wantsName?: 'always' | 'person';
  /** The form may stay empty. */
  isOptional?: boolean;
}

export const isNobody = ({ name, ragioneSociale, fiscalCode }: PayerValues) => !name && !ragioneSociale && !fiscalCode;

/** Whether the first name is required. A code of eleven characters counts as a company's, also if it is wrong. */
export const needsName = ({ fiscalCode }: PayerValues, { wantsName }: PayerRules): boolean =>
  wantsName === 'always' || (wantsName === 'person' && fiscalCode.length !== 11);

export const needsPlace = ({ fiscalCode }: PayerValues, { asksForPlace }: PayerRules): boolean =>
  !!asksForPlace && /^\d{11}$/.test(fiscalCode);

export function isPayerReady(values: PayerValues, rules: PayerRules): boolean {
  if (rules.isOptional && isNobody(values)) return true;
  const { name, ragioneSociale, fiscalCode, foreignCity, province, city } = values;
  return (
    nameProblem(name, needsName(values, rules)) === undefined &&
    companyProblem(ragioneSociale) === undefined &&
    codeProblem(fiscalCode) === undefined &&
    (!isCFBornForeignCountries(fiscalCode) || townProblem(foreignCity) === undefined) &&
    (!needsPlace(values, rules) || (!!province && !!city))
  );
}
