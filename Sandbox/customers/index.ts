import type { Customer } from '../customer';
import { settle } from '../orders';
import { accountServices } from './accountServices';
import { bills } from './bills';
import { specialLogins } from './specialLogins';
import { cardRepayments } from './cardRepayments';
import { cashAdvances } from './cashAdvances';
import { currentAccounts } from './currentAccounts';
import { debitCards } from './debitCards';
import { directDebits } from './directDebits';
import { commonLogins } from './commonLogins';
import { insurance } from './insurance';
import { links } from './links';
import { loans } from './loans';
import { movements } from './movements';
import { contractsAndOffers } from './contractsAndOffers';
import { confirmations } from './confirmations';
import { productStates } from './productStates';
import { profile } from './profile';
import { repaymentChanges } from './repaymentChanges';
import { transfers } from './transfers';

/**
 * Customers are sorted by the features that they are made for: `transfers.ts` contains the customers for trying
 * transfers. To find a certain customer, search this folder for the user name, such as "bianca.sala".
 */
const groups: ((now: number) => Customer[])[] = [
  commonLogins,
  specialLogins,
  productStates,
  movements,
  confirmations,
  links,
  contractsAndOffers,
  transfers,
  accountServices,
  bills,
  cardRepayments,
  cashAdvances,
  debitCards,
  repaymentChanges,
  loans,
  currentAccounts,
  directDebits,
  insurance,
  profile,
];

/** Creates the customers that the bank has after a reset. The dates in their data are relative to `now`. */
export function initialCustomers(now: number): Customer[] {
  const customers = groups.flatMap((group) => group(now));
  settle(customers, now);
  return customers;
}
