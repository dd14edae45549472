import type { Account } from './products';

/** What deposit accounts earn: worked out day by day from the ledger, and paid at the end of the year. */

/** By which their tariff is known. */
export const DEPOSIT_PRICING = 'DEPOSITO';

/** Per cent a year, for what lies between two amounts in euros. */
export const rates = [
  { from: 0, to: 50_000, rate: 2.5 },
  { from: 50_000.01, to: 999_999_999, rate: 1 },
];

const DAY = 86_400_000;
const TAX = 0.26;

const earnedInADay = (cents: number) =>
  rates.reduce((all, { from, to, rate }) => all + (Math.max(0, Math.min(cents / 100, to) - from) * rate) / 36_500, 0);

/** In euros, with a comma. */
const written = (euros: number) => euros.toFixed(2).replace('.', ',');

/** Since the beginning of the year, or the account's. */
export function interestOn({ movements, opened }: Account, now: number) {
  const since = Math.max(new Date(new Date(now).getFullYear(), 0, 1).getTime(), opened);
  let gross = 0;
  for (let day = since; day < now; day += DAY) {
    gross += earnedInADay(movements.reduce((all, { at, cents }) => (at <= day ? all + cents : all), 0));
  }
  return { gross: written(gross), net: written(gross * (1 - TAX)), since };
}
