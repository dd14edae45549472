import type { Bank } from './bank';
import type { Customer } from './customer';
import { digitsOf } from './identifiers';
import { post } from './products';
import type { Account } from './products';

/** Codes with which customers pay cash in at a shop: each counts once, until the end of the next day. */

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

/** Those that can still be used. */
export function depositCodes(bank: Bank): DepositCode[] {
  const codes = bank.moduleState(KEY, (): DepositCode[] => []);
  const valid = codes.filter(({ expires }) => expires >= bank.now());
  codes.splice(0, codes.length, ...valid);
  return codes;
}

/** An hour ahead of Greenwich, in summer as well. */
const italianTime = (time: number) => new Date(time + HOUR);

/** As the network of shops writes it: "31122026 23:59:59". */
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

/** The customer is at the shop, with the code and the money. */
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
