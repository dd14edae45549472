import { fixDateForService, getCurrentDate, getFirstDate } from '../../Utils/calendar';
import type { CutOffTime } from '../../Utils/calendar';
import { addDays, printDate, startOfDay, toDate } from '../../Utils/dates';
import type { DateLike } from '../../Utils/dates';
import { findDayProblem, nextOpenDay, withDefaultLimits } from '../../Utils/dayChoice';

/** On which days a kind of payment can be made. A day is kept as a moment of it; NaN while it is being typed. */
export interface DayRule {
  /** The time from which it is too late for the same day. */
  cutOff: CutOffTime;
  /** Saturdays, Sundays and holidays will do. */
  anyDay?: boolean;
  /** How many days ahead the calendar goes; 90 unless it says so. */
  days?: number;
  /** What to say of a typed day beyond that. Without it any will do. */
  tooFar?: string;
  /** The same of one that is over. */
  past?: string;
}

export const dayRules = {
  ownTransfer: { cutOff: [23, 59], anyDay: true },
  transfer: {
    cutOff: [23, 0],
    tooFar: 'Non puoi selezionare una data oltre i 90 giorni di calendario',
    past: 'La data inserita non può essere antecedente a quella corrente',
  },
  tax: { cutOff: [20, 0], days: 30 },
  /** Of postal slips and MAVs. */
  bill: { cutOff: [23, 0] },
  /** To the current account that the deposit account belongs to. */
  fromDeposit: { cutOff: [23, 0], anyDay: true },
} satisfies Record<string, DayRule>;

/** The first moment from the given one at which the payment can be made: however far ahead. */
export function firstMoment({ cutOff, anyDay }: DayRule, from?: DateLike): number {
  const date = from === undefined ? undefined : toDate(from);
  // The bank's calendar tries midnight with the present time: late in the evening no day would do, only the one after it.
  if (date?.getHours() === 0) date.setHours(1, 0, 0, 0);
  return getFirstDate(date, { coTime: cutOff, anyDay, noLimit: true }).getTime();
}

/** The calendar knows whole hours only: it offers the day as long as something can still be done on it. */
export const cutOffHourOf = ({ cutOff: [hour = 0, minute = 0] }: DayRule): number => hour + (minute > 0 ? 1 : 0);

/** What a form begins with: nothing that the calendar doesn't offer. */
export function proposedMoment(rule: DayRule): number {
  const first = firstMoment(rule);
  const limits = withDefaultLimits({}, { cutOffHour: cutOffHourOf(rule), rangeMaxDate: rule.days });
  const open = nextOpenDay(first, limits, { showSatSun: rule.anyDay, showHolidays: rule.anyDay });
  return open === first ? first : startOfDay(open).setHours(1);
}

/**
 * A day without its time: the same day, typed again, makes the same order. At breakfast, so that no time zone makes another
 * day of it.
 */
export const calendarDay = (day: DateLike): number => toDate(day).setHours(6, 0, 0, 0);

/** For payments that the bank makes on the next working day when the customer chooses a closed one. */
export function nextPossibleDay(rule: DayRule, day: number): number {
  // A past day must not become today, and the payment leave at once: the field refuses it.
  const isPast = startOfDay(day) < startOfDay(getCurrentDate());
  return Number.isNaN(day) || isPast ? day : firstMoment(rule, startOfDay(day));
}

/** When the bank is to execute an order: today at once, on a later day in the morning. */
export const executionMoment = (day: number): number =>
  printDate(day) === printDate(getCurrentDate()) ? getCurrentDate().getTime() : fixDateForService(day);

/** What is wrong with a day, for the field and for the button that goes on. */
export function dayProblem(
  day: number,
  { days = 90, tooFar, past = 'La data non può essere nel passato.' }: DayRule,
): string | undefined {
  if (Number.isNaN(day)) return 'Il campo non è valorizzato.';
  if (startOfDay(day) < startOfDay(getCurrentDate())) return past;
  return tooFar && day > addDays(getCurrentDate(), days).getTime() ? tooFar : undefined;
}

/** The same where only days will do on which the bank works, from the first one on. */
export const openDayProblem = (day: number, first: number, last?: DateLike): string | undefined =>
  findDayProblem(printDate(day), { minDate: first, maxDate: last });
