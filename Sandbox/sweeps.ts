import type { Customer } from './customer';
import { availableOn, balanceOf, post } from './products';
import { referenceOf } from './savings';

/** What a current account holds above a threshold goes to its deposit account at the end of each month. */

export interface Sweep {
  /** Whole euros; missing once the customer has ended it. */
  threshold?: number;
  /** It can be changed once a day. */
  changed: number;
}

const endOfMonth = (time: number) => {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth() + 1, 0, 22).getTime();
};

export const nextSweep = (time: number) => {
  const end = endOfMonth(time);
  return end > time ? end : endOfMonth(time + 86_400_000);
};

export const depositBehind = (customer: Customer, iban: string) =>
  customer.accounts.find((account) => account.kind === 'deposit' && referenceOf(customer, account) === iban);

/** Nothing goes that the account needs for what is still on its way. */
export function sweepAccounts(customers: Customer[], at: number): void {
  for (const customer of customers) {
    for (const account of customer.accounts) {
      const deposit = account.sweep && depositBehind(customer, account.iban);
      const surplus = Math.min(balanceOf(account), availableOn(account)) - (account.sweep?.threshold ?? Infinity) * 100;
      if (!deposit || surplus <= 0) continue;
      const movement = { at, cause: '34', provenance: '0821', title: 'Darvessa', text: 'TRASFERIMENTO DARVESSA' };
      post(account, { ...movement, cents: -surplus });
      post(deposit, { ...movement, cents: surplus });
    }
  }
}
