import type { CardLimits, CardRaise } from '../../../Models/cardLimits';
import { getCurrentDate } from '../../../Utils/calendar';
import { addDays, isValidDate, startOfDay } from '../../../Utils/dates';

/** What the limits of a debit card are for: withdrawals or payments. */
export type LimitKind = 'atm' | 'pos';

/** Where each kind's values stand in the bank's records, and how far one day's raise may go. */
export const kinds = {
  atm: {
    daily: 'atmdaily',
    monthly: 'atmmonthly',
    raised: 'grevoCashAdvance',
    raisedOn: 'startDateAdvanceCashAmount',
    mostRaised: 300_000,
  },
  pos: {
    daily: 'posdaily',
    monthly: 'posmonthly',
    raised: 'grevoPurchase',
    raisedOn: 'startDatePurchaseAmount',
    mostRaised: 500_000,
  },
} as const;

/** Cents. */
export const bounds = { least: 10_000, mostDaily: 300_000, mostMonthly: 1_000_000, leastRaised: 100 } as const;

/** What is changed, and the card's settings from before. */
export interface LimitsGiven {
  kind: LimitKind;
  limit: CardLimits;
  grevo: CardRaise;
}

/** What the customer has typed; null where nothing stands. */
export interface LimitsForm {
  daily: number | null;
  monthly: number | null;
  isRaised: boolean;
  raise: number | null;
  /** A moment of the day with the raise; NaN while it is being typed. */
  day: number;
}

const tomorrow = () => startOfDay(addDays(getCurrentDate(), 1)).getTime();

const raisedOn = ({ kind, grevo }: LimitsGiven): number | undefined => Number(grevo[kinds[kind].raisedOn]) || undefined;

export function formOf(given: LimitsGiven): LimitsForm {
  const { daily, monthly, raised } = kinds[given.kind];
  const raise = Number(given.grevo[raised]) || 0;
  return {
    daily: given.limit[daily],
    monthly: given.limit[monthly],
    isRaised: raise !== 0,
    raise,
    day: raisedOn(given) ?? tomorrow(),
  };
}

/** One that is there can't be taken back, and one whose day has come can't be changed either. */
export function raiseRights(given: LimitsGiven): { canSwitch: boolean; canChange: boolean } {
  const canSwitch = !given.grevo[kinds[given.kind].raised];
  return { canSwitch, canChange: canSwitch || (raisedOn(given) ?? 0) > startOfDay(getCurrentDate()).getTime() };
}

/** The day of a raise that is there already goes out again as it came, also when it is over. */
export const isDayGood = (given: LimitsGiven, day: number): boolean =>
  day === raisedOn(given) || (!Number.isNaN(day) && isValidDate(day));

const isWithin = (cents: number | null, least: number, most: number) =>
  cents !== null && cents >= least && cents <= most;

export const isComplete = (given: LimitsGiven, { daily, monthly, isRaised, raise, day }: LimitsForm): boolean =>
  isWithin(daily, bounds.least, bounds.mostDaily) &&
  isWithin(monthly, Math.max(bounds.least, daily ?? 0), bounds.mostMonthly) &&
  (!isRaised || (isWithin(raise, bounds.leastRaised, kinds[given.kind].mostRaised) && isDayGood(given, day)));

/** What the bank is told: the other kind's limits as they came, and never its raise. */
export function changeOf({ kind, limit }: LimitsGiven, form: LimitsForm): { limit: CardLimits; grevo?: CardRaise } {
  const { daily, monthly, raised, raisedOn: day } = kinds[kind];
  const { posdaily, posmonthly, atmdaily, atmmonthly } = limit;
  return {
    limit: { posdaily, posmonthly, atmdaily, atmmonthly, [daily]: form.daily, [monthly]: form.monthly },
    // Noon: no time zone makes another day of it.
    ...(form.isRaised &&
      !!form.raise && { grevo: { [raised]: form.raise, [day]: String(new Date(form.day).setHours(12, 0, 0, 0)) } }),
  };
}
