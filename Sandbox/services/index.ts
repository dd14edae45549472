/*
 * Collects the sandbox's service modules into one array, so that other code can take them all from
 * a single import. Nothing is computed here: each imported module appears in the array exactly
 * once, and the modules keep their own routes and state.
 */
import type { Module } from '../bank';
import { access } from './access';
import { accounts } from './accounts';
import { addressBooks } from './addressBooks';
import { approvals } from './approvals';
import { bills } from './bills';
import { cashDeposits } from './cashDeposits';
import { cardRequests } from './cardRequests';
import { cards } from './cards';
import { cardUses } from './cardUses';
import { consents } from './consents';
import { contracts } from './contracts';
import { control } from './control';
import { content } from './content';
import { creditCards } from './creditCards';
import { debitCards } from './debitCards';
import { depositAccounts } from './depositAccounts';
import { directDebits } from './directDebits';
import { documents } from './documents';
import { drafts } from './drafts';
import { inbox } from './inbox';
import { instalments } from './instalments';
import { insurance } from './insurance';
import { lifestyle } from './lifestyle';
import { loans } from './loans';
import { login } from './login';
import { password } from './password';
import { people } from './people';
import { portabilities } from './portabilities';
import { profile } from './profile';
import { push } from './push';
import { recovery } from './recovery';
import { registration } from './registration';
import { repaymentSlips } from './repaymentSlips';
import { repaymentChanges } from './repaymentChanges';
import { reports } from './reports';
import { savings } from './savings';
import { settings } from './settings';
import { simulator } from './simulator';
import { startup } from './startup';
import { statements } from './statements';
import { sweeps } from './sweeps';
import { taxes } from './taxes';
import { territory } from './territory';
import { testPages } from './testPages';
import { tokens } from './tokens';
import { transfers } from './transfers';
import { topUps } from './topUps';
import { transferOrders } from './transferOrders';
import { wallets } from './wallets';

/**
 * A new module needs both an import above and an entry here, since an import alone doesn't put its
 * routes in the list. Modules key their routes by method and path, so two of them can share a path
 * if the methods differ: `documents` answers the POST request for uploading a document, while
 * `insurance` answers the GET request below the same path. Check that a new route's key isn't
 * already used by another module in the list.
 */
export const services: Module[] = [
  startup,
  content,
  login,
  registration,
  recovery,
  tokens,
  people,
  profile,
  consents,
  access,
  accounts,
  transfers,
  transferOrders,
  directDebits,
  instalments,
  savings,
  depositAccounts,
  cashDeposits,
  drafts,
  sweeps,
  portabilities,
  simulator,
  taxes,
  bills,
  topUps,
  addressBooks,
  cards,
  cardUses,
  cardRequests,
  creditCards,
  debitCards,
  wallets,
  password,
  approvals,
  loans,
  repaymentChanges,
  insurance,
  lifestyle,
  contracts,
  documents,
  statements,
  settings,
  repaymentSlips,
  territory,
  testPages,
  push,
  inbox,
  reports,
  control,
];
