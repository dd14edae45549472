import { addWorkingDays, getCurrentDate, setPermittedDay } from '../../../Utils/calendar';

/** How often a payment is made: its name at the bank, the months between two payments, and how soon the first must be. */
export const periodicities = {
  MONTHLY: { label: 'mensile', months: 1, firstWithin: 60 },
  BIMONTHLY: { label: 'bimestrale', months: 2, firstWithin: 120 },
  TRIMONTHLY: { label: 'trimestrale', months: 3, firstWithin: 120 },
  FOURMONTHLY: { label: 'quadrimestrale', months: 4, firstWithin: 180 },
  SIXMONTHLY: { label: 'semestrale', months: 6, firstWithin: 180 },
  YEARLY: { label: 'annuale', months: 12, firstWithin: 400 },
};

export type PeriodicityType = keyof typeof periodicities;

/** A plan as the customer fills it in. */
export interface PlanInput {
  /** Of the month, "1" to "31". */
  day?: string;
  periodicity?: PeriodicityType;
  /** The months of the first and the last payment as typed, "03/2026". */
  first: string;
  last: string;
}

export const emptyPlan: PlanInput = { first: '', last: '' };

/** A plan as the bank wants it. */
export interface PlanRecord {
  periodicity: PeriodicityType;
  firstPaymentDate: number;
  lastPaymentDate: number;
  fixedChargeCurrencyDate: string;
}

export interface PlanRules {
  /** The last month must be at least one period after the first. */
  checksPeriod?: boolean;
  /** The time of day that the payments are dated with. */
  hour?: number;
}

const GENERIC_ERROR = 'Data non valida';

/** By the field that they are about; `months` is about both. */
export interface PlanProblems {
  day?: string;
  periodicity?: string;
  first?: string;
  last?: string;
  months?: string;
}

interface Month {
  year: number;
  /** From 0. */
  month: number;
}

function readMonth(text: string): Month | undefined {
  const [, month, year] = /^(\d{1,2})\/(\d{4})$/.exec(text) ?? [];
  const read = { year: Number(year), month: Number(month) - 1 };
  return read.year >= 1970 && read.month >= 0 && read.month < 12 ? read : undefined;
}

/** Months since the year 0: so they are compared, and counted on. */
const count = ({ year, month }: Month) => year * 12 + month;

const lengthOf = ({ year, month }: Month) => setPermittedDay(year, month, 31);

/** A day beyond the month's end is one of the next month. */
const dayIn = ({ year, month }: Month, day: number, hour = 0): number => new Date(year, month, day, hour).getTime();

/** The day, or the month's last where the month is shorter. */
const permittedIn = (month: Month, day: number): number => dayIn(month, Math.min(day, lengthOf(month)));

function findDayProblem(first: Month, day: number, now: Date): string | undefined {
  const isThisMonth = count(first) === count({ year: now.getFullYear(), month: now.getMonth() });
  if (isThisMonth && day < now.getDate()) return 'Il valore inserito non può essere antecedente alla data corrente';
  if (day > lengthOf(first)) return 'Il mese inserito non è compatibile con il giorno che hai scelto';
  // The third working day itself is too early: it is counted from six o'clock.
  return dayIn(first, day) < addWorkingDays(now, 3).getTime()
    ? 'Il valore inserito nel campo deve essere di almeno 3 giorni lavorativi successivo alla data di sistema'
    : undefined;
}

function findPeriodicityProblem(first: Month, day: number, { firstWithin }: { firstWithin: number }, now: Date) {
  const daysAhead = (dayIn(first, day, 6) - now.getTime()) / 86_400_000;
  return daysAhead > firstWithin
    ? `La data del primo pagamento dev'essere impostata entro i prossimi ${firstWithin} giorni`
    : undefined;
}

function findMonthsProblem(first: Month, last: Month, now: Date): string | undefined {
  if (count(last) === count(first)) {
    return 'Il valore inserito nel campo "ultimo" non può essere uguale a quello inserito nel campo "primo"';
  }
  if (last.year < now.getFullYear()) {
    return 'Il valore inserito nel campo non può essere antecedente alla data corrente';
  }
  return count(last) < count(first)
    ? 'Il valore inserito nel campo "ultimo" non può essere antecedente a quello inserito nel campo "primo"'
    : undefined;
}

/** Without a day each month counts with its last. */
function findPeriodProblem(first: Month, last: Month, day = 31, { months }: { months: number }): string | undefined {
  const start = Math.min(day, lengthOf(first));
  const next = { year: first.year, month: first.month + months };
  const earliest = { year: next.year + Math.floor(next.month / 12), month: next.month % 12 };
  return permittedIn(last, day) < permittedIn(earliest, start)
    ? 'Il valore inserito nel campo Mese-anno ultimo pagamento non è coerente con la periodicità selezionata'
    : undefined;
}

/** What is wrong with what has been filled in so far. What is still missing is no problem. */
export function findPlanProblems(
  input: PlanInput,
  { checksPeriod }: PlanRules = {},
  now = getCurrentDate(),
): PlanProblems {
  const [first, last] = [readMonth(input.first), readMonth(input.last)];
  const day = input.day === undefined ? undefined : Number(input.day);
  const periodicity = input.periodicity && periodicities[input.periodicity];
  return {
    first: input.first && !first ? GENERIC_ERROR : undefined,
    last: input.last && !last ? GENERIC_ERROR : undefined,
    day: first && day !== undefined ? findDayProblem(first, day, now) : undefined,
    // Without a day it is the day before the month begins that counts.
    periodicity: first && periodicity && findPeriodicityProblem(first, day ?? 0, periodicity, now),
    months:
      first && last
        ? (findMonthsProblem(first, last, now) ??
          (checksPeriod && periodicity ? findPeriodProblem(first, last, day, periodicity) : undefined))
        : undefined,
  };
}

/** The plan, once it is whole and nothing is wrong with it. */
export function toPlan(input: PlanInput, rules: PlanRules = {}, now = getCurrentDate()): PlanRecord | undefined {
  const [first, last] = [readMonth(input.first), readMonth(input.last)];
  const { day, periodicity } = input;
  if (!first || !last || !day || !periodicity) return undefined;
  if (Object.values(findPlanProblems(input, rules, now)).some((problem) => problem !== undefined)) return undefined;
  const { hour } = rules;
  // Who pays on the last day of the first month does so in the last month, too.
  const lastDay = Number(day) === lengthOf(first) ? lengthOf(last) : Number(day);
  return {
    periodicity,
    firstPaymentDate: dayIn(first, Number(day), hour),
    lastPaymentDate: dayIn(last, lastDay, hour),
    fixedChargeCurrencyDate: day,
  };
}
