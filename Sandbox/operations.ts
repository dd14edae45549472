import { createGUID } from '../App/Utils/identifiers';
import { makeSignature } from '../App/Utils/softToken';
import { error } from './answers';
import type { Bank, BankAnswer, Call } from './bank';
import { checkCode, sendCode } from './codes';
import type { Customer } from './customer';

/**
 * What changes something at the bank is prepared, confirmed by the customer and executed, once. The confirmation is a
 * signature of the customer's phone over the operation's key data, or a code sent by SMS.
 */

/** An operation that waits for its confirmation, or has had it. */
export interface Prepared {
  id: string;
  name: string;
  username: string;
  at: number;
  /** The record that the phone signs; without it a code was sent. */
  signs?: Record<string, string>;
  /** How often the app tried to execute it, refusals included. */
  attempts: number;
  done: boolean;
  data: unknown;
}

const KEY = Symbol('operations');

/** All operations since the last reset, the latest first. */
export const operationsOf = (bank: Bank) => bank.slot(KEY, (): Prepared[] => []);

/** Whether one of the customer's phones signed exactly this record. */
export const isSigned = ({ tokens }: Customer, record: object, signature: string) =>
  tokens.some(({ seed }) => makeSignature(seed, JSON.stringify(record)) === signature);

/**
 * A pair of services that share what was prepared:
 *
 *     const limits = operation<{ card: string; limit: number }>('Limiti della carta');
 *     prepare: (call, bank, customer) => data({ correlationId: limits.prepare(bank, customer, { card, limit }, { a: card }) })
 *     execute: (call, bank, customer) => limits.execute(call, bank, customer, ({ card, limit }) => { …; return data(OK); })
 *
 * `name` is Italian: it stands in the SMS and on the sandbox's page.
 */
export const operation = <T>(name: string) => ({
  /** Without a record to sign a code goes out. Gives the correlation identifier. */
  prepare(bank: Bank, customer: Customer, data: T, signs?: Record<string, string>): string {
    const id = createGUID();
    operationsOf(bank).unshift({
      id,
      name,
      username: customer.username,
      at: bank.now(),
      signs,
      attempts: 0,
      done: false,
      data,
    });
    if (!signs) sendCode(bank, customer, id, `l'operazione «${name}»`);
    return id;
  },

  /** Runs `act` for the first execute call that carries the right confirmation, and refuses all others. */
  execute(
    call: Call,
    bank: Bank,
    customer: Customer,
    act: (data: T) => BankAnswer,
    id = call.headers['x-rsacorrelationid'],
  ): BankAnswer {
    const prepared = operationsOf(bank).find((one) => one.id === id);
    if (!prepared || prepared.name !== name || prepared.username !== customer.username) {
      return error('CORR001', 'Operazione non preparata');
    }
    prepared.attempts += 1;
    if (prepared.done) return error('CORR002', 'Operazione già eseguita');
    const refusal = refusalOf(call, bank, customer, prepared);
    if (refusal) return refusal;
    prepared.done = true;
    return act(prepared.data as T);
  },
});

function refusalOf(call: Call, bank: Bank, customer: Customer, { id, signs }: Prepared): BankAnswer | undefined {
  const confirmation = call.headers['x-otp'] ?? '';
  if (!signs) {
    return checkCode(bank, customer, id, confirmation) === 'right' ? undefined : error('FAF9012', 'Codice errato');
  }
  if (!isSigned(customer, signs, confirmation)) return error('FAF9013', 'Firma non valida');
  // The partner bank's customers send their password and what they signed as well.
  if (!customer.ndgKRT) return undefined;
  if (call.headers['x-pin'] !== customer.password) return error('F9014', 'Password errata');
  const payload = call.headers['x-payload']?.split('|')[0];
  return payload === JSON.stringify(signs) ? undefined : error('FAF9013', 'Dati firmati diversi');
}

/** For operations of the servlets, which nobody prepares. */
export const noteExecuted = (bank: Bank, { username }: Customer, name: string) =>
  operationsOf(bank).unshift({
    id: createGUID(),
    name,
    username,
    at: bank.now(),
    attempts: 1,
    done: true,
    data: undefined,
  });

const CONFIRMED = Symbol('confirmed by code');
const confirmed = (bank: Bank) => bank.slot(CONFIRMED, () => new Set<string>());

/** The servlets' way: a code is sent and checked by services of their own, then the operation's servlet runs once. */
export const confirmByCode = (bank: Bank, customer: Customer, servlet: string) =>
  confirmed(bank).add(`${customer.username} ${servlet}`);

/** For the operation's servlet: whether its code was checked. Uses the confirmation up. */
export const isConfirmedByCode = (bank: Bank, customer: Customer, servlet: string): boolean =>
  confirmed(bank).delete(`${customer.username} ${servlet}`);
