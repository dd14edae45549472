import type { StatoPratica } from '../App/Models/loans';
import { digitsOf, ibanOf } from './identifiers';
import type { LinePayment } from './products';

/** Money lent once and paid back month by month. What is left to pay is worked out from the calendar, never stored. */
export interface InstalmentLoan {
  /** Out of the customer's account, or held back from the salary. */
  kind: 'personal' | 'salary';
  dossierNumber: string;
  /** Cents. */
  funded: number;
  /** Per cent a year. */
  tan: number;
  months: number;
  /** The first instalment is due a month later. */
  signed: number;
  /** "OK" running, "SOL" paid off. */
  position: string;
  /** Sold to another company. */
  transferred?: boolean;
  shop: string;
  iban: string;
  /** The customer may change the instalment, or skip one. */
  flexible?: boolean;
  /** The customer pays it at the post office. */
  paidBySlip?: boolean;
  /** When the customer has asked to skip an instalment, "S", or to change it, "C"; and what it was then. */
  options: { kind: 'S' | 'C'; at: number; monthly: number }[];
  /** Days on which the account that pays had too little. */
  missedDates: number[];
  /** When the customer has last asked what it costs to pay all at once. */
  payoffRequested?: number;
  /** Once the customer has changed the instalment: what was lent at first and paid until then, and the new plan. */
  changed?: { times: number; at: number; funded: number; paid: LinePayment[]; monthly: number };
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

/** When the instalments fall due. One that is skipped or missed moves behind all others. */
function dueDates(loan: InstalmentLoan): number[] {
  const { signed, months, missedDates } = loan;
  const skips = skipsOf(loan);
  const dates: number[] = [];
  for (let month = 1; dates.length < months; month += 1) {
    const [before, date] = [monthsLater(signed, month - 1), monthsLater(signed, month)];
    if (!missedDates.includes(date) && !skips.some(({ at }) => at >= before && at < date)) dates.push(date);
  }
  return dates;
}

/** Instalments that have fallen due. */
const paidBy = (loan: InstalmentLoan, now: number): number =>
  loan.position === 'SOL' ? loan.months : dueDates(loan).filter((date) => date <= now).length;

/** What was lent at first. */
export const fundedOf = ({ funded, changed }: InstalmentLoan): number => changed?.funded ?? funded;

/** When the next instalment is due; the last one's day once all is paid. */
const nextDueDate = (loan: InstalmentLoan, now: number) => ({
  time: dueDates(loan)[Math.min(paidBy(loan, now), loan.months - 1)],
});

const lastDueDate = (loan: InstalmentLoan) => ({ time: dueDates(loan).at(-1) });

/** Its dates in the list of dossiers. Of what is held back from the salary the customer only wants to know the end. */
export const datesOf = (loan: InstalmentLoan, now: number) => ({
  dataFinanziamento: { time: loan.signed },
  dataScadenza: loan.kind === 'salary' ? lastDueDate(loan) : nextDueDate(loan, now),
});

/** What is left of a sum after so many instalments. */
function debtAfter(loan: Pick<InstalmentLoan, 'funded' | 'tan'>, monthly: number, months: number): number {
  let left = loan.funded;
  for (let month = 0; month < months; month += 1)
    left = Math.max(0, Math.round(left * (1 + monthlyRate(loan)) - monthly));
  return left;
}

/** What the last instalment comes to, when the others have not been made to measure. */
const lastInstalmentOf = (loan: Pick<InstalmentLoan, 'funded' | 'tan'>, monthly: number, months: number) =>
  Math.round(debtAfter(loan, monthly, months - 1) * (1 + monthlyRate(loan)));

const instalmentAt = (loan: InstalmentLoan, index: number): number =>
  loan.changed && index === loan.months - 1
    ? lastInstalmentOf(loan, loan.changed.monthly, loan.months)
    : instalmentOf(loan);

/** What falls due at that moment. */
export function centsDue(loan: InstalmentLoan, at: number): number {
  const index = loan.position === 'SOL' ? -1 : dueDates(loan).indexOf(at);
  return index < 0 ? 0 : instalmentAt(loan, index);
}

/** How long a debt lasts at another instalment, and what the last one comes to. */
export function planFor(loan: InstalmentLoan, monthly: number, now: number) {
  const rest = { funded: debtOf(loan, now), tan: loan.tan };
  let months = 1;
  while (months < 480 && debtAfter(rest, monthly, months) > 0) months += 1;
  return { months, last: lastInstalmentOf(rest, monthly, months), funded: rest.funded };
}

/** The new plan begins with what is left of the old one. */
export function changeInstalment(loan: InstalmentLoan, monthly: number, now: number): void {
  const { months, funded } = planFor(loan, monthly, now);
  const changed = {
    times: (loan.changed?.times ?? 0) + 1,
    at: now,
    funded: loan.changed?.funded ?? loan.funded,
    paid: paymentsOf(loan, now),
    monthly,
  };
  loan.options.push({ kind: 'C', at: now, monthly });
  const signed = dueDates(loan)[paidBy(loan, now) - 1] ?? loan.signed;
  Object.assign(loan, { signed, months, funded, changed });
}

export function debtOf(loan: InstalmentLoan, now: number): number {
  if (loan.changed) return debtAfter(loan, loan.changed.monthly, paidBy(loan, now));
  const rate = monthlyRate(loan);
  const left = loan.months - paidBy(loan, now);
  return Math.round(rate ? (instalmentOf(loan) * (1 - (1 + rate) ** -left)) / rate : instalmentOf(loan) * left);
}

/** The instalments that the customer has paid. */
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

/** A loan as the servlets tell of it. */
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
