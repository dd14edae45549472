/** Milliseconds, a date, or a text of the bank's: "20240305", "2024-03-05", or one with a time. */
export type DateLike = Date | number | string;

/** A text without a time is a day of the phone's own calendar. Left alone, the platform reads it as midnight in London. */
export function toDate(value: DateLike): Date {
  const day = typeof value === 'string' ? /^(\d{4})-?(\d\d)-?(\d\d)$/.exec(value) : null;
  return day ? new Date(Number(day[1]), Number(day[2]) - 1, Number(day[3])) : new Date(value);
}

export function startOfDay(value: DateLike): Date {
  const date = toDate(value);
  date.setHours(0, 0, 0, 0);
  return date;
}

/**
 * The day that the bank means by a moment, wherever the phone is: "2024-03-05". It gives days as midnights in Italy, and
 * three hours after these the same day has begun in London, in summer and in winter.
 */
export const dayInItaly = (midnight: number): string => new Date(midnight + 3 * 3_600_000).toISOString().slice(0, 10);

/** The same time of day, so many calendar days later. Adding 24 hours would miss it when the clocks change. */
export function addDays(value: DateLike, days: number): Date {
  const date = toDate(value);
  date.setDate(date.getDate() + days);
  return date;
}

const twoDigits = (part: number) => String(part).padStart(2, '0');

type DateParts = Record<'day' | 'month' | 'year', string>;

/** What is missing or no date is written as an empty text. */
function write(value: DateLike | null | undefined, form: (parts: DateParts) => string): string {
  const date = toDate(value ?? NaN);
  if (Number.isNaN(date.getTime())) return '';
  return form({
    day: twoDigits(date.getDate()),
    month: twoDigits(date.getMonth() + 1),
    year: String(date.getFullYear()).padStart(4, '0'),
  });
}

/** "05/03/2024" */
export const printDate = (value: DateLike | null | undefined): string =>
  write(value, ({ day, month, year }) => `${day}/${month}/${year}`);

/** "03/2024" */
export const printDateWithoutDay = (value: DateLike | null | undefined): string =>
  write(value, ({ month, year }) => `${month}/${year}`);

/** "2024-03-05" */
export const getDateYYYYMMDD = (value: DateLike | null | undefined): string =>
  write(value, ({ day, month, year }) => `${year}-${month}-${day}`);

/** "+01:00": how far the phone's clock was or will be from London's on that day. */
export function utcOffset(value: DateLike): string {
  const minutes = -toDate(value).getTimezoneOffset();
  const size = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${twoDigits(Math.floor(size / 60))}:${twoDigits(size % 60)}`;
}

/** A moment as the phone's clock shows it, with its offset: "2025-01-15T14:03:00.000+01:00". */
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

/** The name of a month, 0 being January; of the current one when none is given. */
export const printMonth = (month = new Date().getMonth()): string => months[month] ?? '';

/** "05/03/2024", or "05 Marzo 2024" in the long form. */
export const formatDate = (value: DateLike | null | undefined, long = false): string =>
  long ? write(value, ({ day, month, year }) => `${day} ${printMonth(Number(month) - 1)} ${year}`) : printDate(value);

/** Midnight of a day written as "05/03/2024"; NaN for any other text, and for days that don't exist, such as "31/02/2024". */
export function convertToTimestamp(text: string): number {
  const [, day, month, year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text.trim()) ?? [];
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  return date.getDate() === Number(day) && date.getMonth() === Number(month) - 1 ? date.getTime() : NaN;
}

/** The servlets' own kind of date: years from 1900, months from 0. */
interface JavaDate {
  year?: number | null;
  month?: number | null;
  date?: number | null;
}

export function javaDateToDate(record: JavaDate | null | undefined): Date | null {
  if (record?.year == null || record.month == null || record.date == null) return null;
  return new Date(record.year + 1900, record.month, record.date);
}

/** The expiry of a card, "1227" for December 2027 or "127" for January 2027. */
export function getMonthYearExpirationDate(expiry: string): { month: string; year: string } {
  return { month: expiry.slice(0, expiry.length === 4 ? 2 : 1), year: expiry.slice(-2) };
}

/** Whether a day is still to come: today itself isn't. */
export const isValidDate = (value: DateLike | null | undefined): boolean =>
  value != null && startOfDay(value) > startOfDay(Date.now());

export function getAgeFromBirthDate(birth: DateLike): number {
  const born = toDate(birth);
  const today = new Date();
  const months = (today.getFullYear() - born.getFullYear()) * 12 + today.getMonth() - born.getMonth();
  return Math.floor((today.getDate() < born.getDate() ? months - 1 : months) / 12);
}

const wholeDaysFromNow = (time: number) => Math.floor(Math.abs(Date.now() - time) / 86_400_000);

/** Whether a loan's last skipped instalment is long enough ago to skip another. */
export const skipAvailable = (lastSkip: number): boolean => wholeDaysFromNow(lastSkip) > 365;

/** Mind the sense: true while the last change is too recent, so that the instalment can't be changed yet. */
export const changeAvailable = (lastChange: number): boolean => wholeDaysFromNow(lastChange) < 30;

export function getNextSkipDate(lastSkip: number): number {
  const date = new Date(lastSkip);
  return date.setFullYear(date.getFullYear() + 1);
}

export function getNextChangeDate(lastChange: number): number {
  const date = new Date(lastChange);
  return date.setMonth(date.getMonth() + 1);
}
