import { getFirstDate, setPermittedDay } from '../../App/Utils/calendar';
import { startOfDay } from '../../App/Utils/dates';
import type { Bank } from '../bank';
import type { Customer } from '../customer';
import { digitsOf } from '../identifiers';
import { availableOn, availableOnLine, lineBehind, post } from '../products';
import { repaymentBy } from '../repayments';
import { MAX_AMOUNT } from './fees';
import { kinds } from './kinds';
import type { Order, RecurringPlan } from './order';

/**
 * Accepts, executes and revokes customers' payment orders. There are no timers: before each answer, the bank executes
 * all orders that have fallen due since the last one. A service for payments prepares and executes orders as an
 * operation, and lists them from `customer.orders`:
 *
 *     const slips = operation<NewOrder>('Bollettino');
 *     prepare: if (!isAffordable(customer, order, bank.now())) return error('F001', 'Not enough money');
 *              return data({ correlationId: slips.prepare(bank, customer, order, { a: …, b: String(order.cents) }) });
 *     execute: slips.execute(call, bank, customer, (order) => placeOrder(bank, customer, order) ? data(OK) : error(…));
 *     list:    data({ postalSlipSummary: customer.orders.filter(({ kind }) => kind === 'slip').map(slipRecord) });
 */

export type NewOrder = Pick<Order, 'kind' | 'cents' | 'payer' | 'payee'> &
  Partial<Pick<Order, 'fees' | 'reason' | 'urgent' | 'plan' | 'recurring' | 'madeBy' | 'details'>> & {
    /** The requested day. The default is today. */
    day?: number;
    /** Saves the payment as a draft, which the customer can pay or delete later. */
    isDraft?: boolean;
  };

/**
 * When the bank executes an order placed now: at once if that is possible, or else at 1 a.m. on the first possible day.
 */
export function executionDay({ kind, day }: Pick<NewOrder, 'kind' | 'day'>, now: number): number {
  const asked = startOfDay(day ?? now);
  const from = asked > startOfDay(now) ? asked.setHours(1) : now;
  return getFirstDate(null, { ...kinds[kind].days, now: from }).getTime();
}

const orderOf = ({ isDraft, fees = 0, ...given }: NewOrder, now: number): Omit<Order, 'key' | 'placed'> => ({
  ...given,
  fees,
  state: isDraft ? 'draft' : given.recurring ? 'running' : 'booked',
  day: given.recurring?.first ?? executionDay(given, now),
});

/** Adds an order without checking or executing it. `settle` executes the order when it is due. */
export function addOrder(customer: Customer, now: number, given: NewOrder): Order {
  // The key depends on the time, so that the key of a deleted draft is never used again.
  const key = digitsOf(`order ${customer.username} ${now} ${customer.orders.at(-1)?.key}`, 12);
  const order = { ...orderOf(given, now), key, placed: now };
  customer.orders.push(order);
  return order;
}

/** Returns which field of an order is invalid, or undefined. Doesn't check whether there is enough money. */
export function findProblem({ kind, cents, payee, recurring }: NewOrder, now: number) {
  if (cents >= MAX_AMOUNT) return 'amount';
  if (kinds[kind].isAccount?.(payee.iban ?? '') === false) return 'payee';
  // A plan that starts in the past would execute all its payments until today at once.
  const isOver = recurring && !(recurring.first >= startOfDay(now).getTime());
  return isOver ? 'day' : undefined;
}

const isPossible = (customer: Customer, given: NewOrder, now: number) =>
  !findProblem(given, now) && isAffordable(customer, given, now);

/** Places an order, and executes an order for today at once. Undefined: invalid, or not enough money. */
export function placeOrder(bank: Bank, customer: Customer, given: NewOrder): Order | undefined {
  if (!isPossible(customer, given, bank.now())) return undefined;
  const order = addOrder(customer, bank.now(), given);
  settle(bank.customers, bank.now());
  return order;
}

export const findOrder = ({ orders }: Customer, key?: string): Order | undefined =>
  orders.find((order) => order.key === key);

/**
 * Replaces the data of a booked order or a draft. Also orders the draft, unless `given.isDraft` is set. Returns false
 * if the order can't be changed.
 */
export function changeOrder(bank: Bank, customer: Customer, order: Order, given: NewOrder): boolean {
  if (order.state !== 'booked' && order.state !== 'draft') return false;
  if (!isPossible(customer, given, bank.now())) return false;
  Object.assign(order, { reason: undefined, urgent: undefined, plan: undefined }, orderOf(given, bank.now()));
  settle(bank.customers, bank.now());
  return true;
}

export function isRevocable(order: Order, now: number): boolean {
  const rule = order.recurring ? undefined : kinds[order.kind].isRevocable;
  return rule ? rule(order, now) : order.state === 'booked' || order.state === 'running';
}

/** Revokes an order and refunds the money, or deletes a draft. Returns false if the order can't be revoked any more. */
export function revokeOrder(bank: Bank, customer: Customer, order: Order): boolean {
  if (order.state === 'draft') {
    customer.orders = customer.orders.filter((one) => one !== order);
    return true;
  }
  if (!isRevocable(order, bank.now())) return false;
  order.state = 'revoked';
  if (order.charged) moveMoney(customer, order, bank.now(), 'back');
  return true;
}

/** How much the account and the credit line pay, in cents. With an instalment plan, the account pays only the fees. */
function sharesOf({ accounts, lines }: Customer, { payer, plan, cents, fees = 0 }: NewOrder) {
  const account = accounts.find(({ dossierNumber }) => dossierNumber === payer);
  return {
    account,
    line: plan ? lineBehind(lines, account) : lines.find(({ dossierNumber }) => dossierNumber === payer),
    fromAccount: account ? fees + (plan ? 0 : cents) : 0,
    fromLine: account ? (plan ? cents : 0) : cents + fees,
  };
}

/** Whether the account and the credit line have enough money for the order now. */
function isCovered(customer: Customer, order: NewOrder): boolean {
  const { account, line, fromAccount, fromLine } = sharesOf(customer, order);
  return (
    Boolean(account ?? line) &&
    (!account || availableOn(account) >= fromAccount) &&
    (fromLine === 0 || (line !== undefined && availableOnLine(line) >= fromLine))
  );
}

/**
 * Whether there is enough money for an order that is executed today. Always true for later orders, recurring orders and
 * drafts.
 */
export const isAffordable = (customer: Customer, given: NewOrder, now: number): boolean =>
  Boolean(given.isDraft ?? given.recurring) || executionDay(given, now) > now || isCovered(customer, given);

const nameOf = ({ payee: { name = '', lastName = '' } }: Order) => `${name} ${lastName}`.trim();

const INTERNAL = '0821';

function moveMoney(customer: Customer, order: Order, at: number, way: 'out' | 'back'): void {
  const { account, line, fromLine } = sharesOf(customer, order);
  const { name, cause } = kinds[order.kind];
  const { payee, reason, cents, fees, plan } = order;
  const title = way === 'out' ? name : `Storno ${name}`;
  const sign = way === 'out' ? -1 : 1;
  if (account && !plan) {
    const text = [title, nameOf(order) && `a ${nameOf(order)}`, payee.iban, reason].filter(Boolean).join(' ');
    const provenance = order.kind === 'internal' ? INTERNAL : undefined;
    const recipient = nameOf(order);
    post(account, { at, cents: sign * cents, cause, provenance, title, text: text.toUpperCase(), reason, recipient });
  }
  if (account && fees) {
    post(account, { at, cents: sign * fees, cause: '16', text: `COMMISSIONI ${title}`.toUpperCase() });
  }
  if (!line || !fromLine) return;
  if (way === 'back') {
    line.payments.push({ at, cents: fromLine, text: title });
    // The refund settles the debt, so end the instalment plan or the repayment at the end of the month.
    const use = line.uses.find(({ orderKey }) => orderKey === order.key);
    if (use) Object.assign(use, { plan: undefined, atOnce: undefined });
    return;
  }
  const shop = nameOf(order) ? `${name} a ${nameOf(order)}` : name;
  line.uses.push({ at, shop, cents: fromLine, plan, orderKey: order.key, ...repaymentBy(order.details?.refundType) });
}

/** Adds the money to the payee's account, if the payee has an account at this bank. */
function creditPayee(customers: Customer[], payer: Customer, order: Order, at: number): void {
  const { payee, cents, reason, kind } = order;
  const account = customers.flatMap(({ accounts }) => accounts).find(({ iban }) => iban === payee.iban);
  if (!account) return;
  const sender = `${payer.person.name} ${payer.person.surname}`;
  const isInternal = kind === 'internal';
  const title = isInternal ? 'Giroconto' : 'Bonifico';
  post(account, {
    at,
    cents,
    cause: isInternal ? '34' : '48',
    provenance: isInternal ? INTERNAL : undefined,
    title,
    text: [title, 'da', sender, reason].filter(Boolean).join(' ').toUpperCase(),
    reason,
    sender,
  });
}

/** When a recurring plan makes payment number `index`, counted from 0. Undefined after the last payment. */
export function paymentDay({ first, last = Infinity, months, day }: RecurringPlan, index: number): number | undefined {
  const start = new Date(first);
  const month = start.getMonth() + index * months;
  const date = new Date(start.getFullYear(), month, setPermittedDay(start.getFullYear(), month, day), 6).getTime();
  return date <= last ? date : undefined;
}

export const nextPayment = ({ key, recurring }: Order, { orders }: Customer): number | undefined =>
  recurring && paymentDay(recurring, orders.filter(({ madeBy }) => madeBy === key).length);

/**
 * When the bank must process the order next: execute it, make a recurring payment or end the order. Infinity: never.
 */
function dueAt(order: Order, customer: Customer): number {
  if (order.state === 'booked') return order.day;
  if (order.state !== 'running') return Infinity;
  if (order.recurring) return nextPayment(order, customer) ?? -Infinity;
  return kinds[order.kind].finalAt?.(order).getTime() ?? order.day;
}

function advance(customers: Customer[], customer: Customer, order: Order, at: number): void {
  if (order.recurring) {
    if (nextPayment(order, customer) === undefined) {
      order.state = 'executed';
    } else {
      const { recurring: _, key, ...payment } = order;
      addOrder(customer, at, { ...payment, day: at, madeBy: key });
    }
    return;
  }
  if (order.state === 'booked') {
    if (!isCovered(customer, order)) {
      order.state = 'refused';
      return;
    }
    order.state = 'running';
    order.charged = at;
    moveMoney(customer, order, at, 'out');
    if (kinds[order.kind].finalAt) return;
  }
  order.state = 'executed';
  creditPayee(customers, customer, order, at);
}

/** Executes all orders due by `now`, oldest first, because one payment may provide the money for the next. */
export function settle(customers: Customer[], now: number): void {
  for (;;) {
    const [next] = customers
      .flatMap((customer) => customer.orders.map((order) => ({ customer, order, at: dueAt(order, customer) })))
      .filter(({ at }) => at <= now)
      .toSorted((a, b) => a.at - b.at);
    if (!next) return;
    advance(customers, next.customer, next.order, next.at);
  }
}
