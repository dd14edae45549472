/*
 * The tests here drive the simulated bank by requests, as a signed-in customer who sends transfers
 * and edits an address book. Money requests take two steps: a first call describes the order and
 * returns a correlation id, and a second call confirms it with that id and a signature made from
 * the token's seed. The bank, customer, session and seed are shared variables that the setup
 * replaces before a test runs. Tests move time by setting the bank's clock, and then compare
 * statuses, error codes and balances in cents.
 */
import { makeSignature } from '../../App/Utils/softToken';
import { activateToken, enter } from '../../Tests/bankClient';
import { createBank } from '../bank';
import type { Bank } from '../bank';
import type { Customer } from '../customer';
import { encipher } from '../encipher';
import { availableOn, lineBehind, owedOn } from '../products';
import { TRANSFERS } from './transferOrders';

const BOOK = '/digitalbank/addressbook/rest/addressBook/V1';

/** Reads a time such as "2026-03-12 10:00" in this machine's time zone. */
const at = (text: string) => new Date(text.replace(' ', 'T')).getTime();

/**
 * These are assigned in the setup and not where they are declared, so code that runs while the
 * file loads, such as the tables of test.each, can't use them.
 */
let bank: Bank;
let customer: Customer;
/**
 * A test that moves the clock may replace this with a new session. The helpers read the variable
 * when they run, so they then use the new session too.
 */
let call: Awaited<ReturnType<typeof enter>>;
let seed: string;

/** Each test starts on a working day: Thursday, 12 March 2026, at 10:00. */
beforeEach(async () => {
  // The instant is computed once, so the clock given to the bank stands still. Time passes for a
  // test when it calls setNow.
  const now = at('2026-03-12 10:00');
  bank = createBank({ clock: { now: () => now } });
  call = await enter(bank, 'bianca.sala');
  // Activation goes through the session, so the customer must have entered first. The seed stays
  // valid after a later sign-in: the monthly test signs with it after entering again.
  seed = await activateToken(bank, call);
  // The tests read balances from this object after sending requests, so it has to be the bank's
  // own record and not a snapshot.
  customer = bank.find('bianca.sala')!;
});

/**
 * The signature covers the exact JSON text, so the order of the properties and the type of the
 * values matter: a transfer of 1.15 signs {"a":"<IBAN>","b":"115"}, with the cents as a string.
 * Address book changes sign "a" alone.
 */
const proofOf = (correlationId: string, signs: object) => ({
  'x-rsacorrelationid': correlationId,
  'x-otp': makeSignature(seed, JSON.stringify(signs)),
});

/**
 * The sender's IBAN is sent enciphered and the recipient's as plain text. The amount is a text in
 * euros, so '1.15' must be signed as 115 cents. Values in "given" come last and replace whole
 * properties, not parts of nested ones. The execution date is read from the bank at the time of
 * the call, so it follows a moved clock.
 */
const init = (to: string, given: object = {}) => ({
  senderCurrentAccount: { iban: encipher(customer.accounts[0]!.iban) },
  recipientCurrentAccount: { iban: to },
  recipient: { name: 'Bruno', lastName: 'Salvetti' },
  amount: '1.15',
  reason: 'Prova',
  executionDate: bank.now(),
  ...given,
});

/** Prepares a transfer. Returns the bank's answer, and headers with the signature that executes the transfer. */
async function prepare(path: string, body: object, to: string, cents: number) {
  const { data } = await call('POST', `${TRANSFERS}/${path}`, body);
  // The signed values come from the arguments and not from the body. A caller has to pass the same
  // recipient and amount twice, in euros in the body and in cents here.
  return { data, headers: proofOf(data.correlationId, { a: to, b: String(cents) }) };
}

const list = async (index = 0) => {
  // The first 15 characters of an Italian IBAN are country, check digits and bank codes, so
  // slice(15) leaves the 12 of the account number. The service finds the account by the enciphered
  // IBAN.
  const { iban } = customer.accounts[index]!;
  const { data } = await call(
    'GET',
    `${TRANSFERS}/transferPayments?accountNumber=${iban.slice(15)}&iban=${encipher(iban)}`,
  );
  // The list keeps the order of the customer's orders, which is why tests take the last entry as
  // the transfer they have just made.
  return data.transferSummary as Record<string, unknown>[];
};

/**
 * The last payment is fixed at 20 May 2026, so "first" should be earlier. Starting on 20 March
 * gives payments on 20 March, 20 April and 20 May.
 */
const monthlyFrom = (first: string) => ({
  periodicity: 'MONTHLY',
  firstPaymentDate: at(first),
  lastPaymentDate: at('2026-05-20 06:00'),
  fixedChargeCurrencyDate: '20',
});

/**
 * The amounts are in cents and in the order of the customer's accounts, so results can be compared
 * by position.
 */
const balances = () => customer.accounts.map(availableOn);

/**
 * Revoking takes a POST that returns the correlation id and then a signed DELETE. The bank takes
 * the amount to be signed from its stored order, so "cents" must be the current amount of that
 * order: after a change from 1.15 to 20.00 it is 2_000.
 */
async function revoke(path: string, key: string, cents: number) {
  const { iban } = customer.accounts[0]!;
  const transfer = { identificationKey: key, senderCurrentAccount: { iban: encipher(iban) }, amount: cents / 100 };
  const prepared = await call('POST', `${TRANSFERS}/deletes`, { transfer });
  // A refusal in the first step is returned as it is, because there is no correlation id to sign.
  // Callers can then check errors in the same way for both steps.
  if (prepared.errors) return prepared;
  const { correlationId } = prepared.data;
  return call('DELETE', `${TRANSFERS}/${path}/${key}`, {}, proofOf(correlationId, { a: iban, b: String(cents) }));
}

test('money moves between own accounts once, however often it is confirmed', async () => {
  const [home = 0, travel = 0, deposit] = balances();
  const to = customer.accounts[1]!.iban;
  const { data, headers } = await prepare('internals', { internalTransferInit: init(to) }, to, 115);
  expect(data.internalTransferCheck).toMatchObject({ amount: 1.15, recipientCurrentAccount: { iban: to } });
  // Both confirmations send the same headers, and so the same correlation id and signature. The
  // second must fail with one error and leave the balances alone.
  const execute = () => call('POST', `${TRANSFERS}/internals/execute`, {}, headers);
  expect((await execute()).errors).toBeNull();
  expect((await execute()).errors).toHaveLength(1);
  expect(balances()).toEqual([home - 115, travel + 115, deposit]);
  const made = (await list()).at(-1);
  expect(made).toMatchObject({ category: 'INTERNAL_TRANSFER', operationTransferStatus: 'EXECUTED', amount: 1.15 });
});

test('a booked transfer is changed, read and deleted', async () => {
  const before = balances();
  const to = customer.accounts[1]!.iban;
  // This is the Monday after the test's Thursday. A later day makes the transfer BOOKED instead of
  // executed at once.
  const executionDate = at('2026-03-16 06:00');
  const first = await prepare('internals', { internalTransferInit: init(to, { executionDate }) }, to, 115);
  await call('POST', `${TRANSFERS}/internals/execute`, {}, first.headers);
  const key = String((await list()).at(-1)?.identificationKey);

  // The identificationKey in the body turns the preparation into a change of the existing
  // transfer. The bank has to return the same key and not create a second transfer.
  const body = { internalTransferInit: init(to, { executionDate, amount: '20.00' }), identificationKey: key };
  const second = await prepare('internals', body, to, 2_000);
  expect(second.data.internalTransferCheck.identificationKey).toBe(key);
  await call('PUT', `${TRANSFERS}/internals/${key}`, {}, second.headers);
  const { data } = await call('GET', `${TRANSFERS}/transferPayments/${key}?category=INTERNAL_TRANSFER`);
  expect(data.internalTransferDetails).toMatchObject({
    operationTransferStatus: 'BOOKED',
    amount: 20,
    reason: 'Prova',
  });

  // The amount is the changed one, 2_000 cents, since the signature is checked against the order
  // as it now stands. The deleted transfer stays in the list with another status.
  expect((await revoke('internals', key, 2_000)).errors).toBeNull();
  expect((await list()).at(-1)).toMatchObject({ identificationKey: key, operationTransferStatus: 'DELETED' });
  expect(balances()).toEqual(before);
});

test('a monthly transfer is listed as a plan, and each of its payments as a transfer', async () => {
  const to = customer.accounts[2]!.iban;
  const recurringPlan = monthlyFrom('2026-03-20 06:00');
  const prepared = await prepare('recurringInternals', { internalTransferInit: init(to), recurringPlan }, to, 115);
  await call('POST', `${TRANSFERS}/recurringInternals/execution`, {}, prepared.headers);
  const plan = (await list()).at(-1);
  expect(plan).toMatchObject({ category: 'RECURRING_INTERNAL_TRANSFER', operationTransferStatus: 'RUNNING' });
  // On 21 April the payments of 20 March and 20 April have been made and that of 20 May has not,
  // which gives the two expected below.
  bank.setNow(at('2026-04-21 10:00'));
  call = await enter(bank, 'bianca.sala');
  const payments = (await list()).filter(({ amount, category }) => amount === 1.15 && category === 'INTERNAL_TRANSFER');
  // The date filter leaves out transfers that were entered before the plan's first payment but
  // have the same amount and category.
  expect(payments.filter(({ insertDate }) => Number(insertDate) > at('2026-03-13 00:00'))).toHaveLength(2);
  expect((await revoke('recurringInternals', String(plan?.identificationKey), 115)).errors).toBeNull();
});

// A row holds the path, extra properties of the body, changes to the transfer and the expected
// code. The table is built before the setup runs, so it uses fixed dates. The bank's day is 12
// March 2026, which puts 11 March one day in the past.
test.each([
  ['recurringWires', { recurringPlan: monthlyFrom('2023-03-12 06:00') }, {}, '014VE0378'],
  ['wires', {}, { amount: 1e15, executionDate: at('2026-03-20 06:00') }, 'TRF005'],
  ['wires', {}, { recipientCurrentAccount: { iban: 'RUBBISH' } }, '021VEV0001'],
  ['wires', {}, { executionDate: at('2026-03-11 06:00') }, '014VE0378'],
])('%s with %j and %j is refused before the customer signs', async (path, body, given, code) => {
  const wireTransferInit = init('IT60X0542811101000000123456', given);
  const answer = await call('POST', `${TRANSFERS}/${path}`, { wireTransferInit, ...body });
  expect(answer.errors).toMatchObject([{ errorCode: code }]);
});

test('a plan that is confirmed after its first day is refused because of the date, not the balance', async () => {
  // The plan starts on 12 March at 06:00. At 23:59 that hour has passed but the day has not, so
  // the plan can still be prepared. Two minutes later the day is over, and the confirmation must
  // fail with the date code as its one error.
  bank.setNow(at('2026-03-12 23:59'));
  call = await enter(bank, 'bianca.sala');
  const to = customer.accounts[2]!.iban;
  const body = { internalTransferInit: init(to), recurringPlan: monthlyFrom('2026-03-12 06:00') };
  const { headers } = await prepare('recurringInternals', body, to, 115);
  bank.setNow(at('2026-03-13 00:01'));
  const answer = await call('POST', `${TRANSFERS}/recurringInternals/execution`, {}, headers);
  expect(answer.errors).toMatchObject([{ errorCode: '014VE0378' }]);
});

test('a SEPA transfer can be revoked until its deadline', async () => {
  const to = 'IT60X0542811101000000123456';
  const pay = async () => {
    const { headers } = await prepare('wires', { wireTransferInit: init(to) }, to, 115);
    await call('POST', `${TRANSFERS}/wires/execute`, {}, headers);
    return String((await list()).at(-1)?.identificationKey);
  };
  // The first payment is revoked at once, and the balances must be as they were before it. The
  // second is left to run past the deadline.
  const before = balances();
  expect((await revoke('wires', await pay(), 115)).errors).toBeNull();
  expect(balances()).toEqual(before);

  const key = await pay();
  // This is a function so that the details are requested again after the clock has moved. The
  // status changes from RUNNING to EXECUTED by time alone, with no further order from the
  // customer.
  const detail = () => call('GET', `${TRANSFERS}/transferPayments/${key}?category=WIRE_TRANSFER`);
  expect((await detail()).data.wireTransferDetails).toMatchObject({
    operationTransferStatus: 'RUNNING',
    reference: '1',
  });
  bank.setNow(at('2026-03-12 18:51'));
  expect((await detail()).data.wireTransferDetails).toMatchObject({
    operationTransferStatus: 'EXECUTED',
    reference: '',
  });
  expect((await revoke('wires', key, 115)).errors[0].errorCode).toBe('TRF003');
});

test('a standing order ends when it is revoked', async () => {
  // The order is one that the bank's starting data already holds. Its amount is 720.00, signed as
  // 72_000 cents. The second attempt is refused while it is being prepared.
  const order = (await list()).find(({ category }) => category === 'RECURRING_WIRE_TRANSFER');
  const key = String(order?.identificationKey);
  expect((await revoke('recurringWires', key, 72_000)).errors).toBeNull();
  expect((await revoke('recurringWires', key, 72_000)).errors[0].errorCode).toBe('TRF003');
});

test('a transfer that is paid in instalments is charged to the credit line, not to the account', async () => {
  const to = 'IT60X0542811101000000123456';
  const line = lineBehind(customer.lines, customer.accounts[0])!;
  // Both values are read before the transfer, because the test compares differences: the debt
  // grows by 60_000 cents and no account changes.
  const [owed, before] = [owedOn(line), balances()];
  const wireTransferInit = init(to, { amount: '600.00' });
  const { installment } = (await call('POST', `${TRANSFERS}/preparedWires`, { wireTransferInit })).data;
  expect(installment.installableFlag).toBe(true);
  // The bank offers repayment plans for the prepared transfer. The customer's choice is made by
  // sending one of them back in the body.
  const [repaymentPlan] = installment.repaymentPlans.repaymentPlan;
  const body = { wireTransferInit, installment: { repaymentPlans: { repaymentPlan: [repaymentPlan] } } };
  const { headers } = await prepare('wires', body, to, 60_000);
  await call('POST', `${TRANSFERS}/wires/execute`, {}, headers);
  expect([owedOn(line) - owed, balances()]).toEqual([60_000, before]);
});

test.each<[string, string, object, string]>([
  ['more than the account holds', 'wires', { amount: '99999.00' }, 'F001'],
  ['an internal transfer to somebody else', 'internals', {}, 'TRF001'],
  ['an instant transfer above the limit', 'instantWire', { amount: '15000.01' }, '029FAFA9999'],
  ['a mistyped IBAN', 'wires', { recipientCurrentAccount: { iban: 'IT60X0542811101000000123457' } }, '021VEV0001'],
])('a transfer is refused before the customer signs: %s', async (_, path, given, code) => {
  // The IBAN is valid and belongs to none of the customer's accounts. That refuses the internal
  // transfer; the mistyped row differs from it in the last digit, so its check digits no longer
  // match.
  const transfer = init('IT60X0542811101000000123456', given);
  const body = path === 'internals' ? { internalTransferInit: transfer } : { wireTransferInit: transfer };
  expect((await call('POST', `${TRANSFERS}/${path}`, body)).errors[0].errorCode).toBe(code);
});

test('the third instant transfer of a day is refused, and so is one to an account that has never received a normal transfer', async () => {
  const to = String(customer.addressBooks.wireTransfers?.[0]?.iban);
  const stranger = init('IT60X0542811101000000123456');
  const refused = await call('POST', `${TRANSFERS}/instantWire`, { wireTransferInit: stranger });
  expect(refused.errors[0].errorCode).toBe('029FAFA9999');
  const codes = [];
  for (let count = 0; count < 3; count += 1) {
    const { headers } = await prepare('instantWire', { wireTransferInit: init(to) }, to, 115);
    const { errors } = await call('POST', `${TRANSFERS}/instantWire/execute`, {}, headers);
    // A successful execution has null errors, which is recorded as undefined. The expected list
    // therefore means two successes and then a refusal.
    codes.push(errors?.[0].errorCode);
  }
  expect(codes).toEqual([undefined, undefined, '030FA0003']);
});

test('a beneficiary is saved, changed and deleted, even if the account number contains a slash', async () => {
  const entries = async () => (await call('GET', `${BOOK}/wireTransfers`)).data.wireTransferItem as { iban: string }[];
  const entry = { iban: 'A/../1', notes: 'Zia', contact: { lastName: 'Neri' } };
  // The slashes are encoded, giving A%2F..%2F1. Unencoded, they would split the number into path
  // segments, and ".." could be resolved as a step up.
  const place = `${BOOK}/wireTransfers/${encodeURIComponent(entry.iban)}`;
  const saved = await call('POST', `${BOOK}/wireTransfers`, { action: 'prepare', wireTransferItem: entry });
  await call('POST', place, {}, proofOf(saved.data.correlationId, { a: entry.iban }));
  expect((await entries()).at(-1)).toEqual(entry);

  const wireTransferItem = { iban: 'B/2', contact: { lastName: 'Bianchi' } };
  const changed = await call('PUT', place, { action: 'prepare', wireTransferItem });
  // The same address is used to prepare and to confirm; the second call has no action but carries
  // the proof. The path names the old number, while the signature covers the new one, B/2. The
  // notes are not sent and must survive the change.
  await call('PUT', place, { wireTransferItem }, proofOf(changed.data.correlationId, { a: 'B/2' }));
  expect((await entries()).at(-1)).toEqual({ ...wireTransferItem, notes: 'Zia' });

  const count = (await entries()).length;
  await call('DELETE', `${BOOK}/wireTransfers/B%2F2`);
  expect(await entries()).toHaveLength(count - 1);
});
