import { getCurrentDate, getNextWorkingDayRemastered, isClosedDay, isWorkingDay } from './calendar';
import { startOfDay, toDate } from './dates';
import type { DateLike } from './dates';

const timeOn = (day: DateLike, hour: number, minute: number): Date => {
  const date = toDate(day);
  date.setHours(hour, minute, 0, 0);
  return date;
};

interface RevocationOptions {
  /** An urgent transfer arrives on the same day. */
  urgent?: boolean;
  /** When the transfer was ordered. */
  now?: DateLike;
}

/** The last moment at which the customer can revoke a transfer. `day` is the transfer's execution date. */
export function revocationDeadline(
  day: DateLike,
  { urgent = false, now = getCurrentDate() }: RevocationOptions = {},
): Date {
  if (urgent) return timeOn(day, 11, 59);
  const isLater = startOfDay(day) > startOfDay(now);
  if (isLater && !isClosedDay(day)) return timeOn(day, 18, 50);
  if (isLater || !isWorkingDay(now)) return timeOn(getNextWorkingDayRemastered(isLater ? day : now), 18, 50);
  const evening = timeOn(now, 18, 50);
  return toDate(now) <= evening ? evening : timeOn(now, 23, 20);
}

/** Tax payments that the bank is still processing can be revoked on working days until 20:00. */
export const canRevokeTaxes = (now: DateLike = getCurrentDate()): boolean =>
  isWorkingDay(now) && toDate(now).getHours() < 20;
