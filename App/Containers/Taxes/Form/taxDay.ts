import { getCurrentDate, isClosedDay } from '../../../Utils/calendar';
import { addDays, startOfDay, toDate } from '../../../Utils/dates';
import { dayRules, firstMoment, openDayProblem } from '../../Payments/executionDay';

/** The days on which a form can be paid. Computed once, when the form opens. */
export interface TaxDays {
  /** A moment, not a day: payments of today have a cut-off time. */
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

/** The day of an old payment, or the first possible day if the old one is over. */
export const dayFrom = (old: number | null | undefined, { first }: TaxDays): number =>
  new Date(old && startOfDay(old) >= startOfDay(first) ? old : first).setHours(6);

/** The execution date for the bank. After the cut-off time it is the next working day. */
export function paymentMoment(day: number): Date {
  // A draft can be saved while the day is half typed, but the bank accepts no draft without a day.
  const date = Number.isNaN(day) ? getCurrentDate() : toDate(day);
  // Only today has a cut-off time.
  if (date.getHours() === 0 && date > getCurrentDate()) date.setHours(1);
  return new Date(firstMoment(dayRules.tax, date));
}
