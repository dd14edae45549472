import { formatAmount, formatPercent } from '../App/Utils/amounts';
import { instalmentOf as evenInstalment } from './loans';
import { owedOn } from './products';
import type { CardUse, CreditLine, RepaymentPlan } from './products';

/** How the uses of a card are paid back: all at once, in the instalments of a promotion, or with what is agreed each month. */

const MONTH = 30 * 86_400_000;
const MOST_PLANS = 5;

/** The fifth of next month. */
export function nextDueDate(now: number): number {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() + 1, 5).getTime();
}

const left = ({ cents, cancelled = 0 }: CardUse) => cents - cancelled;
const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

export function compositionOf(line: CreditLine, now: number) {
  const recent = line.uses.filter(({ at }) => at <= now && at > nextDueDate(now) - 2 * MONTH);
  const ocf = recent.filter(({ atOnce }) => atOnce);
  const promo = line.uses.filter(({ at, plan }) => plan && at + plan.months * MONTH > now);
  const inFull = sum(ocf.map(left));
  const monthly = sum(promo.map(({ plan }) => plan?.monthly ?? 0));
  const rest = owedOn(line) - inFull - sum(promo.map(left));
  const revolving = Math.max(0, Math.min(line.monthly, rest));
  return { totale: inFull + monthly + revolving, ocf: inFull, promo: monthly, revolving, uses: { ocf, promo } };
}

/** Another way to pay a use back. */
export interface RepaymentChoice {
  text: string;
  atOnce?: boolean;
  plan?: RepaymentPlan;
}

const planOver = (cents: number, months: number): RepaymentPlan => {
  const fee = Math.round(cents * 0.02);
  const monthly = evenInstalment({ funded: cents, tan: 0, months });
  return { months, monthly, total: cents + fee, tan: 0, taeg: Math.round(4800 / (months + 1)) / 100 };
};

const describePlan = ({ months, monthly, total, tan, taeg }: RepaymentPlan, cents: number) =>
  `${months} rate da ${formatAmount(monthly)} €<br/>TAN ${formatPercent(tan * 100)} - TAEG ${formatPercent(taeg * 100)} - ` +
  `<strong>Commissione ${formatAmount(total - cents)} €</strong>`;

export function choicesFor(use: CardUse): RepaymentChoice[] {
  const cents = left(use);
  const plans = cents < 100_00 ? [] : [3, 6].map((months) => planOver(cents, months));
  return [
    use.atOnce ? { text: 'Rateale' } : { text: 'Fine Mese', atOnce: true },
    ...plans.map((plan) => ({ text: describePlan(plan, cents), plan })),
  ];
}

export const hasTooManyPlans = (line: CreditLine, now: number) =>
  compositionOf(line, now).uses.promo.length >= MOST_PLANS;

/** The same line, had the use been paid back so from the beginning. */
export const withChoice = (line: CreditLine, use: CardUse, { atOnce, plan }: RepaymentChoice): CreditLine => ({
  ...line,
  uses: line.uses.map((one) => (one === use ? { ...one, atOnce, plan } : one)),
});
