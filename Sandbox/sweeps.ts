import type { Customer } from './customer';
import { settle } from './orders';
import { accountPending, balanceOf, post } from './products';
import { referenceOf } from './savings';

/** What a current account holds above a threshold goes to its deposit account at the end of each month. */

export interface Sweep {
  /** Whole euros; missing once the customer has ended it. */
  threshold?: number;
  /** It can be changed once a day. */
  changed: number;
  /** Up to when it has been looked after. */
  sweptTo: number;
}

const endOfMonth = (time: number) => {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth() + 1, 0, 22).getTime();
};

const nextSweep = (time: number) => {
  const end = endOfMonth(time);
  return end > time ? end : endOfMonth(time + 86_400_000);
};

export const depositBehind = (customer: Customer, iban: string) =>
  customer.accounts.find((account) => account.kind === 'deposit' && referenceOf(customer, account) === iban);

/** The first that is due comes first, with the ledgers as they are at its moment. */
export function sweepAccounts(customers: Customer[], now: number): void {
  for (;;) {
    const [next] = customers
      .flatMap((customer) =>
        customer.accounts.flatMap((account) =>
          account.sweep ? [{ customer, account, sweep: account.sweep, due: nextSweep(account.sweep.sweptTo) }] : [],
        ),
      )
      .filter(({ due }) => due <= now)
      .toSorted((a, b) => a.due - b.due);
    if (!next) return;
    const { customer, account, sweep, due } = next;
    settle(customers, due);
    accountPending(customers, due);
    sweep.sweptTo = due;
    const deposit = depositBehind(customer, account.iban);
    const above = balanceOf(account) - (sweep.threshold ?? Infinity) * 100;
    if (!deposit || above <= 0) continue;
    const movement = { at: due, cause: '34', provenance: '0821', title: 'Darvessa', text: 'TRASFERIMENTO DARVESSA' };
    post(account, { ...movement, cents: -above });
    post(deposit, { ...movement, cents: above });
  }
}
