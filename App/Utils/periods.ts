import { startOfDay, toDate } from './dates';
import type { DateLike } from './dates';

/** The period that filters a list. `startDay` and `endDay` are midnights, both included; a missing day is no limit. */
export interface Period {
  periodicity?: PeriodName;
  startDay?: number | null;
  endDay?: number | null;
}

/** The periods by which customers can filter a list. Without `months`, the customer chooses the days. */
export const periods = {
  '3M': { label: 'Ultimi 3 mesi', months: 3 },
  '6M': { label: 'Ultimi 6 mesi', months: 6 },
  custom: { label: 'Personalizzato', months: undefined },
};

type PeriodName = keyof typeof periods;

/**
 * Subtracts calendar months and keeps the time of day. If the month is too short, the result is in the next month: 31
 * May minus 3 months is 3 March (2 March in a leap year).
 */
export function monthsAgo(months: number, now = Date.now()): number {
  const date = toDate(now);
  return date.setMonth(date.getMonth() - months);
}

export function inPeriod({ periodicity, startDay, endDay }: Period, now = Date.now()): (time: DateLike) => boolean {
  if (periodicity === 'custom') {
    return (time) => {
      const day = startOfDay(time).getTime();
      return (!startDay || day >= startDay) && (!endDay || day <= endDay);
    };
  }
  const start = periodicity ? monthsAgo(periods[periodicity].months, now) : -Infinity;
  return (time) => toDate(time).getTime() >= start;
}
