import { formatAmount, formatPercent } from '../App/Utils/amounts';
import { MIN_INSTALMENTS_AMOUNT, MAX_INSTALMENT_PLANS } from '../App/Utils/installments';
import { owedOn } from './products';
import type { CardUse, CreditLine, RepaymentPlan } from './products';

/** How the uses of a card are paid back: all at once, in the instalments of a promotion, or with what is agreed each month. */

/** What the customer chooses while paying with a card: "FM" at the end of the month, "RA" with the monthly instalment. */
export const repaymentBy = (refundType: unknown): Pick<CardUse, 'description' | 'atOnce'> =>
  refundType === 'FM' ? { description: 'Fine mese', atOnce: true } : { description: 'Rateale' };

/** Instalments are due on the fifth, at nine: of loans, too. */
const dueDate = (time: number, months: number) => {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth() + months, 5, 9).getTime();
};

export const nextDueDate = (now: number): number => (dueDate(now, 0) > now ? dueDate(now, 0) : dueDate(now, 1));

/** What was bought before comes with the next instalment. */
export const billedUntil = (now: number): number => new Date(nextDueDate(now)).setDate(1) - 9 * 3_600_000;

/** What is bought in one month is paid back from the next one on. */
export const firstDueDate = ({ at }: CardUse): number => dueDate(at, 1);

const netCents = ({ cents, cancelled = 0 }: CardUse) => cents - cancelled;
const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

/** What is still to be paid back of a use by itself. The rest of a line's debt is paid back together. */
function separateDebt(use: CardUse): number {
  const { plan, atOnce, repaid = 0 } = use;
  if (plan) return Math.round((netCents(use) * Math.max(0, plan.months - repaid)) / plan.months);
  return atOnce && repaid === 0 ? Math.max(0, netCents(use)) : 0;
}

/** What is paid back of all the rest together, with the instalment that is agreed. */
export const sharedDebt = (line: CreditLine): number => Math.max(0, owedOn(line) - sum(line.uses.map(separateDebt)));

export const runningPlans = ({ uses }: CreditLine): CardUse[] =>
  uses.filter(({ plan, repaid = 0 }) => plan && repaid < plan.months);

/** What is agreed for the instalment that is due then. */
const monthlyAt = ({ monthly, unchanged }: CreditLine, due: number) =>
  unchanged && due <= unchanged.due ? unchanged.monthly : monthly;

/** From the second instalment on: the next one is on its way. */
export function changeMonthly(line: CreditLine, monthly: number, now: number): void {
  const due = nextDueDate(now);
  Object.assign(line, { monthly, unchanged: { monthly: monthlyAt(line, due), due } });
}

/** The instalment that is due then. */
export function instalmentDue(line: CreditLine, due: number) {
  const billed = { ...line, uses: line.uses.filter((use) => firstDueDate(use) <= due) };
  const isSkipped = line.skips.some(({ installmentExpire }) => installmentExpire === due);
  const ocf = billed.uses.filter((use) => use.atOnce && separateDebt(use) > 0);
  const promo = isSkipped ? [] : runningPlans(billed);
  const rest = isSkipped ? 0 : sharedDebt(billed);
  const inFull = sum(ocf.map(netCents));
  const monthly = sum(promo.map(({ plan }) => plan?.monthly ?? 0));
  const revolving = Math.min(monthlyAt(line, due), rest);
  return { totale: inFull + monthly + revolving, ocf: inFull, promo: monthly, revolving, uses: { ocf, promo } };
}

/** The next instalment, as far as it is known. */
export const compositionOf = (line: CreditLine, now: number) => instalmentDue(line, nextDueDate(now));

const month = new Intl.DateTimeFormat('it-IT', { month: 'long', year: 'numeric' });

/** Writes down that the instalment which was due then has been paid. */
export function payInstalment(line: CreditLine, due: number): void {
  const { totale, revolving, uses } = instalmentDue(line, due);
  if (totale === 0) return;
  const apart = [...uses.ocf, ...uses.promo];
  const before = sum(apart.map(separateDebt));
  for (const use of apart) use.repaid = (use.repaid ?? 0) + 1;
  const interest = totale - revolving - (before - sum(apart.map(separateDebt)));
  line.payments.push({ at: due, cents: totale, interest, text: `Rata di ${month.format(due)}` });
}

/** Another way to pay a use back. */
interface RepaymentChoice {
  text: string;
  atOnce?: boolean;
  plan?: RepaymentPlan;
}

/** The bank's commission is spread over the instalments, which are all the same. */
const planOver = (cents: number, months: number): RepaymentPlan => {
  const monthly = Math.round((cents * 1.02) / months);
  return { months, monthly, total: monthly * months, tan: 0, taeg: Math.round(4800 / (months + 1)) / 100 };
};

const describePlan = ({ months, monthly, total, tan, taeg }: RepaymentPlan, cents: number) =>
  `${months} rate da ${formatAmount(monthly)} €<br/>TAN ${formatPercent(tan * 100)} - TAEG ${formatPercent(taeg * 100)} - ` +
  `<strong>Commissione ${formatAmount(total - cents)} €</strong>`;

export function choicesFor(use: CardUse): RepaymentChoice[] {
  const cents = netCents(use);
  const plans = cents < MIN_INSTALMENTS_AMOUNT ? [] : [3, 6].map((months) => planOver(cents, months));
  return [
    use.atOnce ? { text: 'Rateale' } : { text: 'Fine Mese', atOnce: true },
    ...plans.map((plan) => ({ text: describePlan(plan, cents), plan })),
  ];
}

export const hasTooManyPlans = (line: CreditLine) => runningPlans(line).length >= MAX_INSTALMENT_PLANS;

/** The same line, had the use been paid back so from the beginning. */
export const withRepayment = (line: CreditLine, use: CardUse, { atOnce, plan }: RepaymentChoice): CreditLine => ({
  ...line,
  uses: line.uses.map((one) => (one === use ? { ...one, atOnce, plan } : one)),
});
