/**
 * Milliseconds, a date, or a text as the bank sends it: "20240305", "2024-03-05", "2024-03-05T23:30:00", or milliseconds
 * as text.
 */
export type DateLike = Date | number | string;

/** Reads "2024-03-05" as midnight in the phone's time zone. `new Date(text)` would read the text as midnight UTC. */
export function toDate(value: DateLike): Date {
  if (typeof value !== 'string') return new Date(value);
  if (/^-?\d{9,}$/.test(value)) return new Date(Number(value));
  const day = /^(\d{4})-?(\d\d)-?(\d\d)$/.exec(value);
  return day ? new Date(Number(day[1]), Number(day[2]) - 1, Number(day[3])) : new Date(value);
}

export function startOfDay(value: DateLike): Date {
  const date = toDate(value);
  date.setHours(0, 0, 0, 0);
  return date;
}

/**
 * Converts a day that the bank sends as midnight in Italy to "2024-03-05", in any time zone of the phone. A missing or
 * invalid date gives an empty text.
 */
export function dayInItaly(midnight: DateLike | null | undefined): string {
  // `toDate` reads a text without a time zone in that of the phone.
  if (typeof midnight === 'string' && /^\d{4}-?\d\d-?\d\d(T[\d:.]+)?$/.test(midnight)) return getDateYYYYMMDD(midnight);
  // Three hours after midnight in Italy the same day has begun in UTC, too, both in summer and in winter.
  const date = new Date(toDate(midnight ?? NaN).getTime() + 3 * 3_600_000);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(0, 10);
}

/** Adds calendar days and keeps the time of day, even on days when the clocks change. */
export function addDays(value: DateLike, days: number): Date {
  const date = toDate(value);
  date.setDate(date.getDate() + days);
  return date;
}

const twoDigits = (part: number) => String(part).padStart(2, '0');

type DateParts = Record<'day' | 'month' | 'year' | 'hours' | 'minutes', string>;

/** Formats a date; a missing or invalid date gives an empty text. */
function format(value: DateLike | null | undefined, form: (parts: DateParts) => string): string {
  const date = toDate(value ?? NaN);
  if (Number.isNaN(date.getTime())) return '';
  return form({
    day: twoDigits(date.getDate()),
    month: twoDigits(date.getMonth() + 1),
    year: String(date.getFullYear()).padStart(4, '0'),
    hours: twoDigits(date.getHours()),
    minutes: twoDigits(date.getMinutes()),
  });
}

/** Formats a date as "05/03/2024". */
export const printDate = (value: DateLike | null | undefined): string =>
  format(value, ({ day, month, year }) => `${day}/${month}/${year}`);

/** Formats a date as "03/2024". */
export const printDateWithoutDay = (value: DateLike | null | undefined): string =>
  format(value, ({ month, year }) => `${month}/${year}`);

/** Formats the time of day as "18:50". */
export const printTime = (value: DateLike | null | undefined): string =>
  format(value, ({ hours, minutes }) => `${hours}:${minutes}`);

/** Formats a date as "2024-03-05". */
export const getDateYYYYMMDD = (value: DateLike | null | undefined): string =>
  format(value, ({ day, month, year }) => `${year}-${month}-${day}`);

/** The offset of the phone's time zone from UTC on that day, such as "+01:00". */
export function utcOffset(value: DateLike): string {
  const minutes = -toDate(value).getTimezoneOffset();
  const size = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${twoDigits(Math.floor(size / 60))}:${twoDigits(size % 60)}`;
}

/** The date in the phone's time zone, with the offset: "2025-01-15T14:03:00.000+01:00". */
export function toLocalIso(value: DateLike): string {
  const date = toDate(value);
  const shifted = new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  return shifted.toISOString().replace('Z', utcOffset(date));
}

const months = [
  'Gennaio',
  'Febbraio',
  'Marzo',
  'Aprile',
  'Maggio',
  'Giugno',
  'Luglio',
  'Agosto',
  'Settembre',
  'Ottobre',
  'Novembre',
  'Dicembre',
];

/** The Italian name of a month. 0 is January; the default is the current month. */
export const printMonth = (month = new Date().getMonth()): string => months[month] ?? '';

/** Formats a date as "05/03/2024", or with `long` as "05 Marzo 2024". */
export const formatDate = (value: DateLike | null | undefined, long = false): string =>
  long ? format(value, ({ day, month, year }) => `${day} ${printMonth(Number(month) - 1)} ${year}`) : printDate(value);

/** Converts "05/03/2024" to milliseconds at midnight. NaN for other texts and for impossible dates ("31/02/2024"). */
export function convertToTimestamp(text: string): number {
  const [, day, month, year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text.trim()) ?? [];
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  return date.getDate() === Number(day) && date.getMonth() === Number(month) - 1 ? date.getTime() : NaN;
}

/** A date from the servlet services: `year` counts from 1900, `month` from 0. */
interface JavaDate {
  year?: number | null;
  month?: number | null;
  date?: number | null;
}

export function javaDateToDate(record: JavaDate | null | undefined): Date | null {
  if (record?.year == null || record.month == null || record.date == null) return null;
  return new Date(record.year + 1900, record.month, record.date);
}

/** Splits the expiry date of a card: "1227" is December 2027, "127" January 2027. */
export function getMonthYearExpirationDate(expiry: string): { month: string; year: string } {
  return { month: expiry.slice(0, expiry.length === 4 ? 2 : 1), year: expiry.slice(-2) };
}

/** True for days after today. */
export const isValidDate = (value: DateLike | null | undefined): boolean =>
  value != null && startOfDay(value) > startOfDay(Date.now());

export function getAgeFromBirthDate(birth: DateLike): number {
  const born = toDate(birth);
  const today = new Date();
  const months = (today.getFullYear() - born.getFullYear()) * 12 + today.getMonth() - born.getMonth();
  return Math.floor((today.getDate() < born.getDate() ? months - 1 : months) / 12);
}

const wholeDaysFromNow = (time: DateLike) => Math.floor(Math.abs(Date.now() - toDate(time).getTime()) / 86_400_000);

/** True if the customer can skip another instalment: the last skip must be more than 365 days ago. */
export const skipAvailable = (lastSkip: DateLike): boolean => wholeDaysFromNow(lastSkip) > 365;

/** The name misleads: true while the instalment can't be changed, for 30 days after the last change. */
export const changeAvailable = (lastChange: DateLike): boolean => wholeDaysFromNow(lastChange) < 30;

export function getNextSkipDate(lastSkip: DateLike): number {
  const date = toDate(lastSkip);
  return date.setFullYear(date.getFullYear() + 1);
}

export function getNextChangeDate(lastChange: DateLike): number {
  const date = toDate(lastChange);
  return date.setMonth(date.getMonth() + 1);
}
