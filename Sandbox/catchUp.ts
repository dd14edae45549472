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
 * All that the clock brings about, each thing at its own moment and with the ledgers as they are then: a jump of two
 * months does the same as sixty jumps of a day.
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
