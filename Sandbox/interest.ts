import type { Customer } from './customer';
import { post } from './products';
import type { Account } from './products';

/** The interest on deposit accounts: computed day by day from the movements, and paid at the end of the year. */

export const DEPOSIT_PRICING = 'DEPOSITO';

/** The yearly interest rate in per cent for the part of the balance between `from` and `to` euros. */
export const rates = [
  { from: 0, to: 50_000, rate: 2.5 },
  { from: 50_000.01, to: 999_999_999, rate: 1 },
];

const DAY = 86_400_000;
const TAX = 0.26;

const earnedInADay = (cents: number) =>
  rates.reduce((all, { from, to, rate }) => all + (Math.max(0, Math.min(cents / 100, to) - from) * rate) / 36_500, 0);

/** The interest in cents since the beginning of the year, or since the account was opened if that was later. */
export function interestOn({ movements, opened }: Account, now: number) {
  const since = Math.max(new Date(new Date(now).getFullYear(), 0, 1).getTime(), opened);
  let euros = 0;
  for (let day = since; day < now; day += DAY) {
    euros += earnedInADay(movements.reduce((all, { at, cents }) => (at <= day ? all + cents : all), 0));
  }
  const gross = Math.round(euros * 100);
  return { gross, net: gross - Math.round(gross * TAX), since };
}

/** The next time at which interest is paid: 11 p.m. on December 31. */
export function endOfYear(time: number): number {
  const year = new Date(time).getFullYear();
  const end = new Date(year, 11, 31, 23).getTime();
  return end > time ? end : new Date(year + 1, 11, 31, 23).getTime();
}

export function payInterest(customers: Customer[], at: number): void {
  for (const account of customers.flatMap(({ accounts }) => accounts)) {
    const { gross, net } = interestOn(account, at);
    if (account.kind !== 'deposit' || account.position !== 'OK' || gross === 0) continue;
    const year = new Date(at).getFullYear();
    post(account, { at, cents: gross, cause: '18', title: 'Interessi', text: `INTERESSI CREDITORI ${year}` });
    if (net < gross) {
      const text = `RITENUTA FISCALE SUGLI INTERESSI ${year}`;
      post(account, { at, cents: net - gross, cause: '19', title: 'Ritenuta fiscale', text });
    }
  }
}
