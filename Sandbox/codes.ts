import type { Bank } from './bank';
import type { Customer } from './customer';
import { makeOneTimeCode } from '../App/Utils/softToken';
import { createGUID } from '../App/Utils/identifiers';

/** One-time codes. Each code belongs to one customer and one purpose, works once and expires after five minutes. */

interface Code {
  code: string;
  until: number;
  attemptsLeft: number;
}

export const CODE_LIFETIME = 5 * 60_000;

const codesOf = (bank: Bank) => bank.moduleState(KEY, () => new Map<string, Code>());
const KEY = Symbol('codes');

const keyOf = (customer: Customer, purpose: string) => `${customer.username} ${purpose}`;

/** Sends a code by SMS and voids the previous code for the same purpose. `about` completes "Il codice per …". */
export function sendCode(bank: Bank, customer: Customer, purpose: string, about: string, digits = 6): void {
  const code = makeOneTimeCode(createGUID(), bank.now(), digits);
  codesOf(bank).set(keyOf(customer, purpose), { code, until: bank.now() + CODE_LIFETIME, attemptsLeft: 3 });
  const text = `Zynera: il codice per ${about} è ${code}. Vale 5 minuti, non comunicarlo a nessuno.`;
  bank.send('sms', customer.person.phone, text, code);
}

/** Checks a typed code. Each code works once, and is `void` after three wrong attempts or five minutes. */
export function checkCode(bank: Bank, customer: Customer, purpose: string, typed: string): 'right' | 'wrong' | 'void' {
  const codes = codesOf(bank);
  const key = keyOf(customer, purpose);
  const sent = codes.get(key);
  if (!sent || sent.until < bank.now() || sent.attemptsLeft === 0) return 'void';
  if (typed !== sent.code) {
    sent.attemptsLeft -= 1;
    return 'wrong';
  }
  codes.delete(key);
  return 'right';
}
