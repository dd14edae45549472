import { addDays, startOfDay, toDate } from './dates';
import type { DateLike } from './dates';

/**
 * The bank's calendar: on which days it executes orders, and until when an order still counts for the same day. It reads
 * the phone's clock at each call, so that an app left open overnight doesn't propose yesterday.
 */
export const getCurrentDate = (): Date => new Date();

export const getCurrentDateSub = (days: number): Date => addDays(getCurrentDate(), -days);

/** Hour and minute from which an order counts for a later day; empty: never. */
export type CutOffTime = readonly [hour: number, minute: number] | readonly [];

export const defaultTimeCutOff: CutOffTime = [23, 0];

function isPastCutOff(date: Date, [hour = 24, minute = 0]: CutOffTime = defaultTimeCutOff): boolean {
  return date.getHours() * 60 + date.getMinutes() >= hour * 60 + minute;
}

/** Month and day. */
const fixedHolidays = ['1/1', '1/6', '4/25', '5/1', '6/2', '8/15', '11/1', '12/8', '12/25', '12/26'];

/** The Sunday after the first full moon of spring as the Church counts it. */
function getEaster(year: number): Date {
  const century = Math.floor(year / 100);
  const leapCenturies = Math.floor(century / 4);
  const yearOfMoon = year % 19;
  const age = (century - leapCenturies - Math.floor((8 * century + 13) / 25) + 19 * yearOfMoon + 15) % 30;
  // Two ages of the moon are moved a day back, so that no two years of its cycle share a date.
  const moon = age - (age === 29 || (age === 28 && yearOfMoon > 10) ? 1 : 0);
  const weekday = (year + Math.floor(year / 4) + moon + 2 - century + leapCenturies) % 7;
  return new Date(year, 2, 28 + moon - weekday);
}

export const isWeekend = (date: Date): boolean => date.getDay() % 6 === 0;

export function isHoliday(date: Date): boolean {
  const year = date.getFullYear();
  const day = `${date.getMonth() + 1}/${date.getDate()}`;
  // Saint Francis, the patron of Italy, has had his day back since 2026.
  if (fixedHolidays.includes(day) || (day === '10/4' && year >= 2026)) return true;
  const easter = getEaster(year);
  return [easter, addDays(easter, 1)].some((one) => one.getTime() === startOfDay(date).getTime());
}

/** A day on which the bank executes nothing, whatever the hour. */
export function isClosedDay(day: DateLike): boolean {
  const date = toDate(day);
  return isWeekend(date) || isHoliday(date);
}

/** Whether an order given at this moment is executed the same day. */
export const isWorkingDay = (moment: DateLike): boolean => !isClosedDay(moment) && !isPastCutOff(toDate(moment));

const openDayAfter = (date: Date): Date => {
  const next = addDays(date, 1);
  return isClosedDay(next) ? openDayAfter(next) : next;
};

export interface FirstDateOptions {
  coTime?: CutOffTime;
  /** Closed days will do too. */
  anyDay?: boolean;
  /** However far ahead. */
  noLimit?: boolean;
  /** The present, for those who don't live by this machine's clock. */
  now?: DateLike;
}

/**
 * The first moment, from the given one or now, at which an order can be executed: a later day comes at 01:00. A day picked
 * in a calendar, at midnight, is tried with the present time. More than 90 days ahead gives now, so a form must refuse such
 * a day itself.
 */
export function getFirstDate(
  from?: DateLike | null,
  { coTime, anyDay = false, noLimit = false, now: present = getCurrentDate() }: FirstDateOptions = {},
): Date {
  const now = toDate(present);
  let date = toDate(from ?? now);
  if (from != null && date.getHours() === 0) date.setHours(now.getHours(), now.getMinutes(), 0, 0);
  if (date < now) date = now;
  // Where any day will do, the cut-off holds from Monday to Friday and on holidays, not on ordinary weekends.
  const mustWait = () =>
    anyDay
      ? isPastCutOff(date, coTime) && !(isWeekend(date) && !isHoliday(date))
      : isPastCutOff(date, coTime) || isClosedDay(date);
  const limit = addDays(now, 90);
  while (noLimit || date <= limit) {
    if (!mustWait()) return date;
    date = addDays(date, 1);
    date.setHours(1, 0, 0, 0);
  }
  return now;
}

/** The working day so many working days later, at 06:00. After the cut-off, tomorrow doesn't count. */
export function addWorkingDays(from: DateLike, count: number): Date {
  let date = toDate(from);
  if (count === 0) return date;
  if (isPastCutOff(date)) date = addDays(date, 1);
  for (let left = count; left > 0; left -= 1) date = openDayAfter(date);
  date.setHours(6, 0, 0, 0);
  return date;
}

/** The same time on the first working day after. */
export const getNextWorkingDayRemastered = (from: DateLike = getCurrentDate()): Date => openDayAfter(toDate(from));

/** The first date of a monthly payment on that day of the month: the bank wants three working days' notice. */
export function getDateByRecurrentDay(day: number): Date {
  const date = getCurrentDate();
  const notice = addWorkingDays(date, 3);
  date.setFullYear(notice.getFullYear(), notice.getMonth() + (notice.getDate() < day ? 0 : 1), day);
  return date;
}

/** The day, or the month's last where the month is shorter. Months from 0. */
export const setPermittedDay = (year: number, month: number, day: number): number =>
  Math.min(day, new Date(year, month + 1, 0).getDate());

/** A day as the services want it: at 10:00, so that no time zone makes another day of it. */
export const fixDateForService = (day: DateLike): number => toDate(day).setHours(10, 0, 0, 0);
