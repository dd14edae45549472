import { startOfDay } from './dates';

/** The part of a list that the customer asks for. Days are midnights, and both belong to it; a missing one sets no limit. */
export interface Period {
  periodicity?: Periodicity;
  startDay?: number | null;
  endDay?: number | null;
}

export type Periodicity = '3M' | '6M' | 'custom';

/** The same time of day, so many calendar months ago. 31 May less three is 3 March: February has no 31st. */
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
