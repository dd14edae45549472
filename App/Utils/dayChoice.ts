import { isHoliday, isWeekend } from './calendar';
import { addDays, convertToTimestamp, getDateYYYYMMDD, printDate, toDate } from './dates';
import type { DateLike } from './dates';

export interface DayLimits {
  /** The first and the last day that can be chosen. */
  minDate?: DateLike | null;
  maxDate?: DateLike | null;
}

export interface ClosedDays {
  /** Whether Saturdays and Sundays can be chosen, and public holidays. */
  showSatSun?: boolean;
  showHolidays?: boolean;
}

export interface Window {
  /** The hour from which today is too late. */
  cutOffHour?: number;
  /** How many days ahead can be chosen. */
  rangeMaxDate?: number;
}

/** What stands in for limits that aren't given. Null says that there is none. */
export function withDefaultLimits(
  { minDate, maxDate }: DayLimits,
  { cutOffHour = 23, rangeMaxDate = 90 }: Window,
): DayLimits {
  const now = new Date();
  return {
    minDate: minDate === undefined ? addDays(now, now.getHours() < cutOffHour ? 0 : 1) : minDate,
    maxDate: maxDate === undefined ? addDays(now, rangeMaxDate) : maxDate,
  };
}

const isClosed = (day: Date, { showSatSun, showHolidays }: ClosedDays) =>
  (!showSatSun && isWeekend(day)) || (!showHolidays && isHoliday(day));

/** The closed days between two days, as "2024-03-05". */
export function closedDaysBetween(first: DateLike, last: DateLike, open: ClosedDays): string[] {
  if (open.showSatSun && open.showHolidays) return [];
  const days: string[] = [];
  for (let day = toDate(first); getDateYYYYMMDD(day) <= getDateYYYYMMDD(last); day = addDays(day, 1)) {
    if (isClosed(day, open)) days.push(getDateYYYYMMDD(day));
  }
  return days;
}

/** The day itself where it can be chosen, else the next that can. Without one it stays. */
export function nextOpenDay(day: number, { minDate, maxDate }: DayLimits, open: ClosedDays): number {
  const [first, last] = [getDateYYYYMMDD(minDate), getDateYYYYMMDD(maxDate)];
  let found = first && minDate && getDateYYYYMMDD(day) < first ? toDate(minDate) : new Date(day);
  while (isClosed(found, open)) found = addDays(found, 1);
  return last && getDateYYYYMMDD(found) > last ? day : found.getTime();
}

export interface DayRules extends DayLimits, ClosedDays {
  /** What to say of a day before the first or after the last. */
  minMessage?: string;
  maxMessage?: string;
}

/** What is wrong with a day typed as "05/03/2024". Closed days are refused only where there is a first day. */
export function findDayProblem(text: string, { minDate, maxDate, ...rules }: DayRules): string | undefined {
  if (!text) return 'Inserisci una data valida';
  const time = convertToTimestamp(text);
  if (printDate(time) !== text) return 'Data non valida';
  const day = getDateYYYYMMDD(time);
  const [first, last] = [getDateYYYYMMDD(minDate), getDateYYYYMMDD(maxDate)];
  if (first && day < first) return rules.minMessage || `La data minima è ${printDate(minDate)}`;
  if (last && day > last) return rules.maxMessage || `La data massima è ${printDate(maxDate)}`;
  if (first && isClosed(new Date(time), rules)) return 'Data non selezionabile';
  return undefined;
}

/** A day as the calendar tells it, "2024-03-05" in its text. */
interface CalendarDay {
  year: number;
  month: number;
  day: number;
  timestamp: number;
  dateString: string;
}

/**
 * The calendar's own moment of a day is midnight in London, and callers rely on it. West of there it is still the day
 * before: then the day's own midnight stands in.
 */
export function momentOf({ timestamp, dateString, year, month, day }: CalendarDay): number {
  return getDateYYYYMMDD(timestamp) === dateString ? timestamp : new Date(year, month - 1, day).getTime();
}
