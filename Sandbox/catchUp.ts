import { deliverCards } from './cardDeliveries';
import { collectInstalments } from './instalmentCollection';
import type { Customer } from './customer';
import { endOfYear, payInterest } from './interest';
import { settle } from './orders';
import { nextPremium, settlePolicies } from './policies';
import { accountPending } from './products';
import { nextDueDate } from './repayments';
import { nextSweep, sweepAccounts } from './sweeps';

/**
 * Executes all payments, instalments, premiums and other events between `since` and `now`, in the order of time. Moving
 * the clock by two months gives the same result as moving it by one day sixty times.
 */
export function catchUp(customers: Customer[], since: number, now: number): void {
  for (let from = since, at = from; ; from = at) {
    const [sweep, instalments, interest] = [nextSweep(from), nextDueDate(from), endOfYear(from)];
    at = Math.min(now, nextPremium(from), sweep, instalments, interest);
    settle(customers, at);
    accountPending(customers, at);
    settlePolicies(customers, at);
    if (at === sweep) sweepAccounts(customers, at);
    if (at === instalments) collectInstalments(customers, at);
    if (at === interest) payInterest(customers, at);
    if (at >= now) break;
  }
  deliverCards(customers, now);
}
