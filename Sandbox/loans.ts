import type { StatoPratica } from '../App/Models/loans';
import { digitsOf, ibanOf } from './identifiers';
import type { LinePayment } from './products';

/** A loan paid back in monthly instalments. The remaining debt is computed from the dates, never stored. */
export interface InstalmentLoan {
  /** The instalments come from the customer's account ("personal"), or the employer deducts them ("salary"). */
  kind: 'personal' | 'salary';
  dossierNumber: string;
  /** The amount lent, in cents. */
  funded: number;
  /** The yearly interest rate in per cent. */
  tan: number;
  months: number;
  /** When the contract was signed. The first instalment is due on the 5th of the next month. */
  signed: number;
  /** "OK" running, "ANT" being paid off early, "SOL" paid off. */
  position: string;
  /** The bank has sold the loan to another company. */
  transferred?: boolean;
  shop: string;
  iban: string;
  /** The customer may change the instalment, or skip one. */
  flexible?: boolean;
  /** The customer pays the instalments with slips at the post office. */
  paidBySlip?: boolean;
  /**
   * Requests to skip an instalment ("S") or to change its amount ("C"). `monthly` is the instalment after the request.
   */
  options: { kind: 'S' | 'C'; at: number; monthly: number }[];
  /** Due dates on which the account had too little money. */
  missedDates: number[];
  /** When the customer last asked for the cost of paying off the loan early. */
  payoffRequested?: number;
  /**
   * Set when the customer changes the instalment. The new instalments count from `from`, `funded` is the original
   * amount of the loan, `paid` lists the payments before the change, and `monthly` is the new instalment.
   */
  changed?: { times: number; at: number; from: number; funded: number; paid: LinePayment[]; monthly: number };
}

export const newLoan = (name: string, now: number, given: Partial<InstalmentLoan> = {}): InstalmentLoan => ({
  kind: 'personal',
  dossierNumber: digitsOf(`loan ${name}`, 14),
  funded: 1_200_000,
  tan: 7.9,
  months: 60,
  signed: monthsLater(now, -17),
  position: 'OK',
  shop: 'Filiale di Como',
  iban: ibanOf(`repays ${name}`, { abi: '05999', cab: '11101' }),
  options: [],
  missedDates: [],
  ...given,
});

function monthsLater(time: number, months: number): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth() + months, 5, 9).getTime();
}

export const skipsOf = ({ options }: InstalmentLoan) => options.filter(({ kind }) => kind === 'S');

const monthlyRate = ({ tan }: Pick<InstalmentLoan, 'tan'>) => tan / 1200;

export function instalmentOf(loan: Pick<InstalmentLoan, 'funded' | 'tan' | 'months' | 'changed'>): number {
  if (loan.changed) return loan.changed.monthly;
  const rate = monthlyRate(loan);
  return Math.round(rate ? (loan.funded * rate) / (1 - (1 + rate) ** -loan.months) : loan.funded / loan.months);
}

/** The instalments of the current plan count from this date. */
const planStart = ({ signed, changed }: InstalmentLoan): number => changed?.from ?? signed;

/** The due dates of all instalments. A skipped or missed instalment moves to the end. */
function dueDates(loan: InstalmentLoan): number[] {
  const { months, missedDates } = loan;
  const start = planStart(loan);
  const skips = skipsOf(loan);
  const dates: number[] = [];
  for (let month = 1; dates.length < months; month += 1) {
    const [before, date] = [monthsLater(start, month - 1), monthsLater(start, month)];
    if (!missedDates.includes(date) && !skips.some(({ at }) => at >= before && at < date)) dates.push(date);
  }
  return dates;
}

/** The number of instalments paid by now. */
const paidBy = (loan: InstalmentLoan, now: number): number =>
  loan.position === 'SOL' ? loan.months : dueDates(loan).filter((date) => date <= now).length;

/** The original loan amount in cents, also after the customer has changed the instalment. */
export const fundedOf = ({ funded, changed }: InstalmentLoan): number => changed?.funded ?? funded;

/** When the next instalment is due. After the last payment, the date of that payment. */
const nextDueDate = (loan: InstalmentLoan, now: number) => ({
  time: dueDates(loan)[Math.min(paidBy(loan, now), loan.months - 1)],
});

const lastDueDate = (loan: InstalmentLoan) => ({ time: dueDates(loan).at(-1) });

/** The loan's dates in the list of dossiers. `dataScadenza` is the next due date, or the last one for salary loans. */
export const datesOf = (loan: InstalmentLoan, now: number) => ({
  dataFinanziamento: { time: loan.signed },
  dataScadenza: loan.kind === 'salary' ? lastDueDate(loan) : nextDueDate(loan, now),
});

/** The remaining debt in cents after a number of monthly instalments. */
function debtAfter(loan: Pick<InstalmentLoan, 'funded' | 'tan'>, monthly: number, months: number): number {
  let left = loan.funded;
  for (let month = 0; month < months; month += 1)
    left = Math.max(0, Math.round(left * (1 + monthlyRate(loan)) - monthly));
  return left;
}

/** The last instalment, in cents. It is smaller than the others if the customer chose their amount. */
const lastInstalmentOf = (loan: Pick<InstalmentLoan, 'funded' | 'tan'>, monthly: number, months: number) =>
  Math.round(debtAfter(loan, monthly, months - 1) * (1 + monthlyRate(loan)));

const instalmentAt = (loan: InstalmentLoan, index: number): number =>
  loan.changed && index === loan.months - 1
    ? lastInstalmentOf(loan, loan.changed.monthly, loan.months)
    : instalmentOf(loan);

/** The instalment in cents that is due exactly at `at`, or 0. */
export function centsDue(loan: InstalmentLoan, at: number): number {
  const index = loan.position === 'SOL' ? -1 : dueDates(loan).indexOf(at);
  return index < 0 ? 0 : instalmentAt(loan, index);
}

/**
 * The plan for the remaining debt (`funded`) with a new instalment: the number of months and the last instalment.
 * Amounts are in cents.
 */
export function planFor(loan: InstalmentLoan, monthly: number, now: number) {
  const rest = { funded: debtOf(loan, now), tan: loan.tan };
  let months = 1;
  while (months < 480 && debtAfter(rest, monthly, months) > 0) months += 1;
  return { months, last: lastInstalmentOf(rest, monthly, months), funded: rest.funded };
}

/** Changes the monthly instalment. The remaining debt becomes a new plan. */
export function changeInstalment(loan: InstalmentLoan, monthly: number, now: number): void {
  const { months, funded } = planFor(loan, monthly, now);
  const changed = {
    times: (loan.changed?.times ?? 0) + 1,
    at: now,
    from: dueDates(loan)[paidBy(loan, now) - 1] ?? planStart(loan),
    funded: loan.changed?.funded ?? loan.funded,
    paid: paymentsOf(loan, now),
    monthly,
  };
  loan.options.push({ kind: 'C', at: now, monthly });
  Object.assign(loan, { months, funded, changed });
}

export function debtOf(loan: InstalmentLoan, now: number): number {
  if (loan.changed) return debtAfter(loan, loan.changed.monthly, paidBy(loan, now));
  const rate = monthlyRate(loan);
  const left = loan.months - paidBy(loan, now);
  return Math.round(rate ? (instalmentOf(loan) * (1 - (1 + rate) ** -left)) / rate : instalmentOf(loan) * left);
}

export const paymentsOf = (loan: InstalmentLoan, now: number): LinePayment[] => [
  ...(loan.changed?.paid ?? []),
  ...dueDates(loan)
    .slice(0, paidBy(loan, now))
    .map((at, index) => ({
      at,
      cents: instalmentAt(loan, index),
      text: `Rata ${index + 1} di ${loan.months}`,
    })),
];

export const stateOfLoan = (loan: InstalmentLoan, now: number): StatoPratica => ({
  numeroPratica: loan.dossierNumber,
  scadenza: 5,
  tipoPag: loan.paidBySlip ? 'M' : 'B',
  iban: loan.iban,
  insegna: loan.shop,
  deze: debtOf(loan, now),
  iup: 0,
  dataScadenza: nextDueDate(loan, now),
  dataUltScadenza: lastDueDate(loan),
  statoClassico: {
    tan: loan.tan,
    importoMensile: instalmentOf(loan),
    importoFinanziato: fundedOf(loan),
    durata: loan.months,
    evoluto: false,
    maxirata: false,
    descrizionePosizione: loan.position === 'SOL' ? 'SALDATA' : 'IN CORSO',
  },
  statoCarta: null,
});
