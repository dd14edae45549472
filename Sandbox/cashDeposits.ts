import type { Bank } from './bank';
import type { Customer } from './customer';
import { digitsOf } from './identifiers';
import { post } from './products';
import type { Account } from './products';

/** Codes with which customers deposit cash at a shop. Each code works once and expires at the end of the next day. */

export interface DepositCode {
  id: string;
  dossierNumber: string;
  cents: number;
  made: number;
  expires: number;
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const KEY = Symbol('codes for cash');

/** The codes that are neither used nor expired. */
export function depositCodes(bank: Bank): DepositCode[] {
  const codes = bank.moduleState(KEY, (): DepositCode[] => []);
  const valid = codes.filter(({ expires }) => expires >= bank.now());
  codes.splice(0, codes.length, ...valid);
  return codes;
}

/** Shifts a time so that its UTC fields show Italian time. Ignores daylight saving time. */
const italianTime = (time: number) => new Date(time + HOUR);

/** Formats a time as the shops' network does: "31122026 23:59:59". */
export function formatShopTime(time: number): string {
  const [day = '', clock = ''] = italianTime(time).toISOString().split('T');
  return `${day.split('-').toReversed().join('')} ${clock.slice(0, 8)}`;
}

export function makeDepositCode(bank: Bank, { dossierNumber }: Account, cents: number): DepositCode {
  const now = bank.now();
  const midnight = italianTime(now).setUTCHours(0, 0, 0, 0) - HOUR;
  const id = digitsOf(`deposit ${dossierNumber} ${now}`, 10);
  const code = { id, dossierNumber, cents, made: now, expires: midnight + 2 * DAY - 1000 };
  depositCodes(bank).push(code);
  return code;
}

/** Simulates the cash deposit at the shop. Returns the customer, or undefined if the code isn't valid. */
export function payIn(bank: Bank, id: string): Customer | undefined {
  const codes = depositCodes(bank);
  const code = codes.find((one) => one.id === id);
  const customer = bank.customers.find(({ accounts }) =>
    accounts.some(({ dossierNumber }) => dossierNumber === code?.dossierNumber),
  );
  const account = customer?.accounts.find(({ dossierNumber }) => dossierNumber === code?.dossierNumber);
  if (!code || !account) return undefined;
  codes.splice(codes.indexOf(code), 1);
  const title = 'Versamento contanti Mooney';
  post(account, { at: bank.now(), cents: code.cents, cause: '78', title, text: title.toUpperCase(), reason: title });
  return customer;
}
