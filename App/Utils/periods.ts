import { startOfDay } from './dates';

/** The period that filters a list. `startDay` and `endDay` are midnights, both included; a missing day is no limit. */
export interface Period {
  periodicity?: Periodicity;
  startDay?: number | null;
  endDay?: number | null;
}

export type Periodicity = '3M' | '6M' | 'custom';

/**
 * Subtracts calendar months and keeps the time of day. If the month is too short, the result is in the next month: 31
 * May minus 3 months is 3 March (2 March in a leap year).
 */
export function monthsAgo(months: number, now = Date.now()): number {
  const date = new Date(now);
  return date.setMonth(date.getMonth() - months);
}

export function inPeriod({ periodicity, startDay, endDay }: Period, now = Date.now()): (time: number) => boolean {
  if (periodicity === 'custom') {
    return (time) => {
      const day = startOfDay(time).getTime();
      return (!startDay || day >= startDay) && (!endDay || day <= endDay);
    };
  }
  const start = periodicity ? monthsAgo(periodicity === '3M' ? 3 : 6, now) : -Infinity;
  return (time) => time >= start;
}
