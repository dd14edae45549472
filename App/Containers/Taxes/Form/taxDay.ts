import { getCurrentDate, isClosedDay } from '../../../Utils/calendar';
import { addDays, startOfDay, toDate } from '../../../Utils/dates';
import { dayRules, firstMoment, openDayProblem } from '../../Payments/executionDay';

/** The days on which a form can be paid, as they are when it opens. */
export interface TaxDays {
  /** The first moment at which it can be. */
  first: number;
  last: Date;
}

const lastOpenDay = (day: Date): Date => (isClosedDay(day) ? lastOpenDay(addDays(day, -1)) : day);

export const taxDays = (): TaxDays => ({
  first: firstMoment(dayRules.tax),
  last: lastOpenDay(addDays(getCurrentDate(), dayRules.tax.days)),
});

export const taxDayProblem = (day: number, { first, last }: TaxDays): string | undefined =>
  openDayProblem(day, first, last);

/** What an old payment's day has become: a day that is over gives way to the first that will do. */
export const dayFrom = (old: number | null | undefined, { first }: TaxDays): number =>
  new Date(old && startOfDay(old) >= startOfDay(first) ? old : first).setHours(6);

/** When the bank is asked to pay. What is too late today is paid on the next day that it works. */
export function paymentMoment(day: number): Date {
  // A form can be put aside with a day that is half typed: the bank keeps no form without one.
  const date = Number.isNaN(day) ? getCurrentDate() : toDate(day);
  // A later day is on time from its beginning: only today can be too late.
  if (date.getHours() === 0 && date > getCurrentDate()) date.setHours(1);
  return new Date(firstMoment(dayRules.tax, date));
}
