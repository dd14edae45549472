import type { Customer } from './customer';
import { availableOn, balanceOf, post } from './products';
import { referenceOf } from './savings';

/** At the end of each month, money above a threshold moves from a current account to its deposit account. */

export interface Sweep {
  /** The threshold in euros. Undefined after the customer has ended the service. */
  threshold?: number;
  /** The time of the last change. Customers can change the threshold once a day. */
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

/** Moves the money above each threshold. Money reserved for pending payments stays in the current account. */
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
