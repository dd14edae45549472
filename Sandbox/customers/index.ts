import type { Customer } from '../customer';
import { settle } from '../orders';
import { accountServices } from './accountServices';
import { bills } from './bills';
import { credentials } from './credentials';
import { cardHolders } from './cardHolders';
import { creditCards } from './creditCards';
import { currentAccounts } from './currentAccounts';
import { debitCards } from './debitCards';
import { directDebits } from './directDebits';
import { first } from './first';
import { insurance } from './insurance';
import { links } from './links';
import { loans } from './loans';
import { movements } from './movements';
import { offers } from './offers';
import { operations } from './operations';
import { products } from './products';
import { profile } from './profile';
import { repayments } from './repayments';
import { transfers } from './transfers';

const groups: ((now: number) => Customer[])[] = [
  first,
  credentials,
  products,
  movements,
  operations,
  links,
  offers,
  transfers,
  accountServices,
  bills,
  cardHolders,
  creditCards,
  debitCards,
  repayments,
  loans,
  currentAccounts,
  directDebits,
  insurance,
  profile,
];

/** The customers as they are after a reset; dates lie around `now`. */
export function seeds(now: number): Customer[] {
  const customers = groups.flatMap((group) => group(now));
  settle(customers, now);
  return customers;
}
