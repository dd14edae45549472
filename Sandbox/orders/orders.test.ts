import { createBank } from '../bank';
import type { Bank } from '../bank';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { availableOn, newAccount, newCreditCard, newTolvena, owedOn, post } from '../products';
import type { Account, CreditLine } from '../products';
import { compositionOf, runningPlans } from '../repayments';
import { bankIban, chosenPlan, offerInstalments } from './offers';
import { changeOrder, isRevocable, placeOrder, revokeOrder } from './index';
import type { NewOrder } from './index';

/** Parses a local time such as "2026-03-12 10:00". */
const at = (text: string) => new Date(text.replace(' ', 'T')).getTime();

let bank: Bank;
let customer: Customer;
let current: Account;
let deposit: Account;
let line: CreditLine;

/** Each test starts on Thursday, 12 March 2026, at 10:00. */
beforeEach(() => {
  const now = at('2026-03-12 10:00');
  bank = createBank({ clock: { now: () => now } });
  current = newAccount('current', now);
  line = newTolvena(current, now, { limit: 200_000 });
  deposit = newAccount('deposit', now, { kind: 'deposit' });
  post(current, { at: now, cents: 100_000, cause: '48', text: 'SALDO' });
  const person = { name: 'Ada', surname: 'Bo', sex: 'F', birthDate: '1980-01-01', birthPlaceCode: 'F205' } as const;
  customer = newCustomer({
    username: 'ada.bo',
    about: '',
    person: { ...person, birthCity: 'Milano', birthProvince: 'MI' },
    accounts: [current, deposit],
    lines: [line],
  });
  bank.customers = [customer];
});

/** Sets the clock and sends a request, so that the bank executes all orders that are due. */
async function moveClock(text: string) {
  bank.setNow(at(text));
  await bank.handle({ method: 'GET', url: '/sandbox/state', headers: {} });
}

function place(given: NewOrder) {
  const order = placeOrder(bank, customer, given);
  if (!order) throw new Error('Not enough money');
  return order;
}

const transfer = (given: Partial<NewOrder> = {}): NewOrder => ({
  kind: 'transfer',
  cents: 12_345,
  payer: current.dossierNumber,
  payee: { name: 'Bruno', lastName: 'Salvetti', iban: 'IT60X0542811101000000123456' },
  ...given,
});
const ownTransfer = (given: Partial<NewOrder> = {}) =>
  transfer({ kind: 'internal', payee: { iban: deposit.iban }, ...given });

test('a transfer between own accounts is executed at once', () => {
  expect(place(ownTransfer({ cents: 115 })).state).toBe('executed');
  expect([availableOn(current), availableOn(deposit)]).toEqual([99_885, 115]);
});

test('a transfer can be revoked until the deadline, and its fees are refunded', async () => {
  const order = place(transfer({ fees: 100 }));
  expect([order.state, availableOn(current)]).toEqual(['running', 87_555]);
  await moveClock('2026-03-12 18:49');
  expect(revokeOrder(bank, customer, order)).toBe(true);
  expect([order.state, availableOn(current)]).toEqual(['revoked', 100_000]);

  const late = place(transfer());
  await moveClock('2026-03-12 18:51');
  expect(revokeOrder(bank, customer, late)).toBe(false);
  expect([late.state, availableOn(current)]).toEqual(['executed', 87_655]);
});

test('a booked transfer is executed on its day, or on the next working day', async () => {
  const order = place(transfer({ day: at('2026-03-14 06:00') }));
  expect(changeOrder(bank, customer, order, transfer({ day: at('2026-03-14 06:00'), cents: 20_000 }))).toBe(true);
  await moveClock('2026-03-15 23:59');
  expect([order.state, availableOn(current)]).toEqual(['booked', 100_000]);
  await moveClock('2026-03-16 08:00');
  expect([order.state, availableOn(current)]).toEqual(['running', 80_000]);
  expect(changeOrder(bank, customer, order, transfer())).toBe(false);
  await moveClock('2026-03-17 08:00');
  expect(order.state).toBe('executed');
});

test('an order for today is refused without enough money for the amount and the fees', () => {
  expect(placeOrder(bank, customer, transfer({ cents: 99_950, fees: 51 }))).toBeUndefined();
  expect([customer.orders, availableOn(current)]).toEqual([[], 100_000]);
});

test('a booked order is refused if there isn’t enough money on its day', async () => {
  const day = at('2026-03-20 06:00');
  const order = place(transfer({ day, cents: 100_001 }));
  await moveClock('2026-03-20 12:00');
  expect([order.state, availableOn(current)]).toEqual(['refused', 100_000]);
});

test('a monthly plan makes each payment on its day, even if the clock jumps by months', async () => {
  const first = at('2026-03-31 06:00');
  const recurring = { months: 1, day: 31, first, last: at('2026-06-30 06:00') };
  const plan = place(ownTransfer({ cents: 30_000, recurring }));
  await moveClock('2026-05-15 12:00');
  expect([plan.state, availableOn(deposit)]).toEqual(['running', 60_000]);
  await moveClock('2026-12-01 12:00');
  const made = customer.orders.filter(({ madeBy }) => madeBy === plan.key);
  expect(made.map(({ day, state }) => [new Date(day).toDateString(), state])).toEqual([
    ['Tue Mar 31 2026', 'executed'],
    ['Thu Apr 30 2026', 'executed'],
    ['Sun May 31 2026', 'executed'],
    ['Tue Jun 30 2026', 'refused'],
  ]);
  expect([plan.state, availableOn(current), availableOn(deposit)]).toEqual(['executed', 10_000, 90_000]);
  expect(isRevocable(plan, bank.now())).toBe(false);
});

test.each<[string, Partial<NewOrder>]>([
  ['a plan that began three years ago', { recurring: { months: 1, day: 12, first: at('2023-03-12 06:00') } }],
  ['a plan from 1500', { recurring: { months: 1, day: 12, first: at('1500-03-12 06:00') } }],
  ['a plan without a start date', { recurring: { months: 1, day: 12, first: NaN } }],
  ['an impossibly high amount', { cents: 1e17, day: at('2026-03-20 06:00') }],
  ['an invalid IBAN', { payee: { iban: 'RUBBISH' } }],
  ['a foreign account number without digits', { kind: 'foreign', payee: { iban: 'RUBBISH' } }],
])('the bank refuses an order with %s', (_, given) => {
  expect(placeOrder(bank, customer, transfer(given))).toBeUndefined();
  const booked = place(transfer({ day: at('2026-03-20 06:00') }));
  expect(changeOrder(bank, customer, booked, transfer(given))).toBe(false);
  expect([customer.orders, availableOn(current)]).toEqual([[booked], 100_000]);
});

test('a revoked plan makes no more payments', async () => {
  const recurring = { months: 1, day: 13, first: at('2026-03-13 06:00') };
  const plan = place(ownTransfer({ cents: 10_000, recurring }));
  await moveClock('2026-03-14 12:00');
  expect(revokeOrder(bank, customer, plan)).toBe(true);
  await moveClock('2026-09-14 12:00');
  expect(availableOn(deposit)).toBe(10_000);
});

test('for a payment in instalments, the credit line pays the amount and the account pays the fees', () => {
  const order = transfer({ cents: 60_000, fees: 100 });
  const offer = offerInstalments(customer, order, bank.now());
  expect(offer).toMatchObject({ installableFlag: true, installableReason: '' });
  const [first] = offer.repaymentPlans.repaymentPlan;
  const plan = chosenPlan(customer, order, bank.now(), first);
  const placed = place({ ...order, plan });
  expect([availableOn(current), owedOn(line)]).toEqual([99_900, 60_000]);
  revokeOrder(bank, customer, placed);
  expect([availableOn(current), owedOn(line), runningPlans(line)]).toEqual([100_000, 0, []]);
});

test.each<[string, Partial<NewOrder>, string]>([
  ['too small an amount', { cents: 9_999 }, 'W01'],
  ['a later day', { day: at('2026-03-20 06:00') }, 'W02'],
  ['a payment to the bank itself', { payee: { iban: bankIban }, kind: 'slip' }, 'P04'],
  ['more than the credit line has left', { cents: 200_001 }, '99A02'],
  ['more than the account holds', { cents: 150_000 }, '99'],
  ['fees that the account can’t pay', { cents: 150_000, fees: 100_001 }, '97'],
])('the offer of instalments has the right refusal code for %s', (_, given, installableReason) => {
  const offer = offerInstalments(customer, transfer({ cents: 15_000, ...given }), bank.now());
  expect(offer).toMatchObject({ installableReason, installableFlag: /^9\d$/.test(installableReason) });
});

test('on a Saturday, an order for Monday can be paid in instalments', () => {
  const reasonFor = (day: string) =>
    offerInstalments(customer, transfer({ cents: 15_000, day: at(day) }), at('2026-03-14 12:00')).installableReason;
  expect([reasonFor('2026-03-16 06:00'), reasonFor('2026-03-17 06:00')]).toEqual(['', 'W02']);
});

test('a MAV can be revoked on the same day, a slip never, also if a credit card pays', async () => {
  const card = newCreditCard('card', bank.now());
  customer.lines.push(card);
  const slip = place(transfer({ kind: 'slip', payer: card.dossierNumber, fees: 150 }));
  expect([owedOn(card), availableOn(current)]).toEqual([12_495, 100_000]);
  expect(revokeOrder(bank, customer, slip)).toBe(false);
  const onCard = place(transfer({ kind: 'mav', payer: card.dossierNumber, details: { refundType: 'FM' } }));
  expect(compositionOf(card, bank.now()).ocf).toBe(12_345);
  expect(revokeOrder(bank, customer, onCard)).toBe(true);
  expect([owedOn(card), compositionOf(card, bank.now()).ocf]).toEqual([12_495, 0]);
  const mav = place(transfer({ kind: 'mav' }));
  const kept = place(transfer({ kind: 'mav' }));
  expect(revokeOrder(bank, customer, mav)).toBe(true);
  await moveClock('2026-03-13 10:00');
  expect(revokeOrder(bank, customer, kept)).toBe(false);
  expect(availableOn(current)).toBe(87_655);
});

test('tax payments can be revoked until 8 p.m. on working days', async () => {
  const tax = place(transfer({ kind: 'tax', day: at('2026-03-16 10:00') }));
  await moveClock('2026-03-14 10:00');
  expect(isRevocable(tax, bank.now())).toBe(false);
  await moveClock('2026-03-16 19:59');
  expect([tax.state, isRevocable(tax, bank.now())]).toEqual(['running', true]);
  await moveClock('2026-03-16 20:00');
  expect([tax.state, isRevocable(tax, bank.now())]).toEqual(['executed', false]);
});
