import { createGUID } from '../App/Utils/identifiers';
import { isSignature } from '../App/Utils/softToken';
import { error } from './answers';
import type { Bank, BankAnswer, Call } from './bank';
import { checkCode, CODE_LIFETIME, sendCode } from './codes';
import { isBancario } from './customer';
import type { Customer } from './customer';

/**
 * What changes something at the bank is prepared, confirmed by the customer and executed, once. The confirmation is a
 * signature of the customer's phone over the operation's key data, or a code sent by SMS.
 */

/** An operation that waits for its confirmation, or has had it. */
interface Prepared {
  id: string;
  name: string;
  username: string;
  at: number;
  /** The record that the phone signs. */
  signs?: Record<string, string>;
  /** A code was sent: it stands for the signature. */
  byCode: boolean;
  /** How often the app tried to execute it, refusals included. */
  attempts: number;
  done: boolean;
  data: unknown;
}

const KEY = Symbol('operations');

/** All operations since the last reset, the latest first. */
export const operationsOf = (bank: Bank) => bank.moduleState(KEY, (): Prepared[] => []);

const SIGNATURES = Symbol('signatures');

/** Whether one of the customer's phones signed exactly this record, for this once. Uses the signature up. */
export function isSigned(bank: Bank, { tokens }: Customer, record: object, signature: string): boolean {
  const used = bank.moduleState(SIGNATURES, () => new Set<string>());
  if (used.has(signature)) return false;
  const isValid = tokens.some(({ seed }) => isSignature(seed, JSON.stringify(record), signature));
  if (isValid) used.add(signature);
  return isValid;
}

const PARTNER_HEADERS = ['x-pin', 'x-payload', 'x-rsaserial'] as const;

/** Where a service wants the confirmation otherwise than most. */
interface ConfirmationRules {
  /** Customers without an account get a code in the place of the signature. */
  confirmedBy?: 'signatureOrCode';
  /** What the partner bank's customers send besides, where there is something to sign; or all of it, from `everybody`. */
  partnerHeaders?: readonly (typeof PARTNER_HEADERS)[number][] | 'everybody';
  /** How it refuses a password. */
  wrongPassword?: [code: string, description: string];
}

interface OperationOptions<T> extends ConfirmationRules {
  /** Whether the execute call asks for what was prepared, so far as it says it again. */
  isSame?: (call: Call, data: T) => boolean;
}

/**
 * A pair of services that share what was prepared:
 *
 *     const limits = operation<{ card: string; limit: number }>('Limiti della carta');
 *     prepare: (call, bank, customer) => data({ correlationId: limits.prepare(bank, customer, { card, limit }, { a: card }) })
 *     execute: (call, bank, customer) => limits.execute(call, bank, customer, ({ card, limit }) => { …; return data(OK); })
 *
 * `name` is Italian: it stands in the SMS and on the sandbox's page.
 */
export const operation = <T>(name: string, { isSame = () => true, ...rules }: OperationOptions<T> = {}) => ({
  /** Without a record to sign a code goes out. Gives the correlation identifier. */
  prepare(bank: Bank, customer: Customer, data: T, signs?: Record<string, string>): string {
    const id = createGUID();
    const byCode = !signs || (rules.confirmedBy === 'signatureOrCode' && !isBancario(customer));
    operationsOf(bank).unshift({
      id,
      name,
      username: customer.username,
      at: bank.now(),
      signs,
      byCode,
      attempts: 0,
      done: false,
      data,
    });
    if (byCode) sendCode(bank, customer, id, `l'operazione «${name}»`);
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
    if (!isSame(call, prepared.data as T)) return error('FAF9013', 'Dati diversi da quelli firmati');
    const refusal = refusalOf(call, bank, customer, prepared, rules);
    if (refusal) return refusal;
    prepared.done = true;
    return act(prepared.data as T);
  },
});

/** Whether the customer's secret came along, and what was signed, where the service wants them. */
function refusalOfHeaders(
  { headers }: Call,
  { ndgKRT, password }: Customer,
  { signs, byCode }: Prepared,
  { partnerHeaders = PARTNER_HEADERS, wrongPassword = ['F9014', 'Password errata'] }: ConfirmationRules,
): BankAnswer | undefined {
  const wanted = partnerHeaders === 'everybody' ? PARTNER_HEADERS : ndgKRT ? partnerHeaders : [];
  if (!signs) return undefined;
  if (wanted.includes('x-pin') && headers['x-pin'] !== (byCode ? headers['x-otp'] : password)) {
    return error(...wrongPassword);
  }
  const payload = headers['x-payload'] ?? '';
  if (wanted.includes('x-payload') && !payload.startsWith(`${JSON.stringify(signs)}|`)) {
    return error('FAF9013', 'Dati firmati diversi');
  }
  const isComplete =
    !wanted.includes('x-rsaserial') || headers['x-rsaserial']?.split('|').at(-1) === payload.split('|').at(-1);
  return isComplete ? undefined : error('FAF9013', 'Token mancante');
}

function refusalOf(
  call: Call,
  bank: Bank,
  customer: Customer,
  prepared: Prepared,
  terms: ConfirmationRules,
): BankAnswer | undefined {
  const refusal = refusalOfHeaders(call, customer, prepared, terms);
  if (refusal) return refusal;
  const { id, signs, byCode } = prepared;
  const confirmation = call.headers['x-otp'] ?? '';
  if (!byCode) {
    return signs && isSigned(bank, customer, signs, confirmation) ? undefined : error('FAF9013', 'Firma non valida');
  }
  switch (checkCode(bank, customer, id, confirmation)) {
    case 'right':
      return undefined;
    case 'wrong':
      return error('FAF9012', 'Codice errato');
    default:
      return error('FAF9011', 'Codice scaduto');
  }
}

/** For operations of the servlets, which nobody prepares. */
export const recordExecuted = (bank: Bank, { username }: Customer, name: string) =>
  operationsOf(bank).unshift({
    id: createGUID(),
    name,
    username,
    at: bank.now(),
    byCode: true,
    attempts: 1,
    done: true,
    data: undefined,
  });

const CONFIRMED = Symbol('confirmed by code');
/** Until when each confirmation counts. */
const confirmationsOf = (bank: Bank) => bank.moduleState(CONFIRMED, () => new Map<string, number>());

/** The servlets' way: a code is sent and checked by services of their own, then the operation's servlet runs once. */
export const confirmByCode = (bank: Bank, customer: Customer, servlet: string) =>
  confirmationsOf(bank).set(`${customer.username} ${servlet}`, bank.now() + CODE_LIFETIME);

/** For the operation's servlet: whether its code was checked. Uses the confirmation up. */
export function isConfirmedByCode(bank: Bank, customer: Customer, servlet: string): boolean {
  const key = `${customer.username} ${servlet}`;
  const until = confirmationsOf(bank).get(key) ?? 0;
  confirmationsOf(bank).delete(key);
  return until >= bank.now();
}
