import type { FindProblem } from '../../../Components/Form/useFormField';
import { centsOf } from '../../../Utils/amounts';
import { createGUID } from '../../../Utils/identifiers';
import type { F23Entry, TaxPaymentDetail } from '../records';
import { texts } from './texts';

export interface OfficeData {
  officeCode: string;
  subOfficeCode: string;
  zoneCode: string;
  complainCode: string;
  descriptionCode: string;
}

export const officeBefore = (old?: TaxPaymentDetail): OfficeData => ({
  officeCode: old?.office ?? '',
  subOfficeCode: old?.subOffice ?? '',
  zoneCode: old?.territorialCode ?? '',
  complainCode: old?.contentious ?? '',
  descriptionCode: old?.reason ?? '',
});

const signs = (least: number, most: number, problem = texts.wrong): FindProblem => {
  const pattern = new RegExp(`^[0-9a-zA-Z]{${least},${most}}$`);
  return (text) => (pattern.test(text) ? undefined : problem);
};

const orNothing =
  (findProblem: FindProblem): FindProblem =>
  (text) =>
    text ? findProblem(text) : undefined;

export const referenceProblem = orNothing(signs(17, 17));

const officeProblems: Record<keyof OfficeData, FindProblem> = {
  officeCode: signs(1, 3),
  subOfficeCode: signs(0, 2),
  zoneCode: signs(0, 4),
  complainCode: signs(1, 1),
  descriptionCode: signs(1, 2),
};

export const officeFields = Object.keys(officeProblems) as (keyof OfficeData)[];

/** A reference number replaces all codes but one: the other fields are disabled, and keep their values. */
export const isClosed = (field: keyof OfficeData, referenceNumber: string): boolean =>
  !!referenceNumber && field !== 'complainCode';

export const officeProblem = (field: keyof OfficeData, text: string): string | undefined => officeProblems[field](text);

export const isOfficeReady = (office: OfficeData, referenceNumber: string): boolean =>
  officeFields.every((field) => isClosed(field, referenceNumber) || officeProblem(field, office[field]) === undefined);

export const yearProblem: FindProblem = (text) => (!text || /^\d{4}$/.test(text) ? undefined : texts.wrong);
export const numberProblem = signs(0, 15);

/** One row of the form. The amount is in cents. */
export interface TributeData {
  tributeCode: string;
  amount: number | null;
  recipientCode: string;
}

export interface Tribute extends TributeData {
  id: string;
}

/** The number of rows of the paper form. */
export const MOST_TRIBUTES = 8;

export const newTribute = (): Tribute => ({ id: createGUID(), tributeCode: '', amount: null, recipientCode: '' });

export const tributeCodeProblem = signs(4, 4, texts.tribute.wrong);
export const recipientProblem = signs(0, 4, texts.tribute.wrong);

export const isPaid = ({ tributeCode, amount }: TributeData): boolean => !!tributeCode && (amount ?? 0) > 0;

/** The rows to pay, without their ids: filling in the same values again must give the same payment. */
export const paidOf = (tributes: Tribute[]): TributeData[] => tributes.filter(isPaid).map(({ id: _, ...data }) => data);

export const totalOf = (tributes: TributeData[]): number =>
  tributes.filter(isPaid).reduce((sum, { amount }) => sum + (amount ?? 0), 0);

export function tributesBefore(entries: F23Entry[] | null | undefined): Tribute[] {
  const tributes = (entries ?? []).map(({ tributeCode, amount, recipientCode }) => ({
    ...newTribute(),
    tributeCode: tributeCode ?? '',
    amount: centsOf(amount) || null,
    recipientCode: recipientCode ?? '',
  }));
  const paid = tributes.filter(isPaid);
  return paid.length > 0 ? paid : [newTribute()];
}
