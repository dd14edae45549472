import { createBank } from './bank';
import type { Bank } from './bank';
import type { Customer } from './customer';
import { changeInstalment, debtOf, instalmentOf, newLoan, paymentsOf, planFor } from './loans';
import { addOrder, placeOrder } from './orders';
import { chosenPlan } from './orders/offers';
import { kinds } from './orders/kinds';
import type { OrderKind } from './orders/order';
import { availableOn, newTolvena, owedOn, post } from './products';
import { dossierList } from './records';
import { changeMonthly } from './repayments';
import { statementsOf } from './statements';

const DAY = 86_400_000;
const start = new Date(2027, 0, 20, 9).getTime();

function open(username = '') {
  const bank = createBank({ clock: { now: () => start } });
  return { bank, customer: bank.find(username)! };
}

function moveClock(bank: Bank, time: number | Date) {
  bank.setNow(Number(time));
  bank.catchUp();
}

/** All customers order payments of every kind: for today, for the next days and for 40 days later. */
function orderPayments({ customers }: Bank): void {
  const everybody = customers.filter(({ accounts }) => accounts.length > 0);
  for (const [index, customer] of everybody.entries()) {
    const [account, second] = customer.accounts;
    const payer = account!.dossierNumber;
    const others = everybody[(index + 1) % everybody.length]!.accounts[0]!;
    for (const [place, kind] of (Object.keys(kinds) as OrderKind[]).entries()) {
      const iban = kind === 'internal' ? second?.iban : others.iban;
      const order = { kind, cents: 9_999 + place, fees: 150, payer, payee: { lastName: 'Salvetti', iban } };
      for (const days of [0, 5 + place, 40]) addOrder(customer, start, { ...order, day: start + days * DAY });
    }
    const recurring = { months: 1, day: 31, first: start + 11 * DAY };
    addOrder(customer, start, { kind: 'transfer', cents: 2_000, payer, payee: { lastName: 'Salvetti' }, recurring });
    account!.sweep = { threshold: 1000, changed: start };
    customer.loans.push(newLoan(customer.username, start, { iban: account!.iban }));
  }
}

const ledgersOf = ({ customers }: Bank) =>
  customers.map(({ username, accounts, lines, loans, orders, policies }) => ({
    username,
    ledgers: JSON.stringify([accounts, lines, loans, orders, policies]),
  }));

/** For each credit line, the instalments that its account has paid and the instalments that the line has received. */
const repaymentsOf = ({ accounts, lines }: Customer) =>
  lines.flatMap(({ iban, dossierNumber, payments }) => {
    const movements = accounts.find((account) => account.iban === iban)?.movements;
    const paid = movements?.filter(({ text }) => text.startsWith('RATA') && text.endsWith(dossierNumber));
    const had = payments.filter(({ text }) => text.startsWith('Rata'));
    return paid ? [[paid.map(({ at, cents }) => [at, -cents]), had.map(({ at, cents }) => [at, cents])]] : [];
  });

test('moving the clock by two months gives the same result as moving it day by day', () => {
  const [atOnce, daily] = [open().bank, open().bank];
  for (const bank of [atOnce, daily]) orderPayments(bank);
  for (let day = 1; day <= 60; day += 1) moveClock(daily, start + day * DAY);
  moveClock(atOnce, daily.now());
  expect(ledgersOf(atOnce)).toEqual(ledgersOf(daily));
  for (const customer of atOnce.customers) {
    expect(customer.accounts.filter((account) => availableOn(account) < 0)).toEqual([]);
    for (const [paid, had] of repaymentsOf(customer)) expect(paid).toEqual(had);
  }
});

/** Pays a slip of 600 euros in six instalments. */
function buyInInstalments() {
  const { bank, customer } = open('dario.monti');
  const [account] = customer.accounts;
  const line = newTolvena(account!, start);
  customer.lines.push(line);
  const order = {
    kind: 'slip',
    cents: 60_000,
    payer: account!.dossierNumber,
    payee: { lastName: 'Salvetti' },
  } as const;
  const plan = chosenPlan(customer, order, start, { monthLife: 6 })!;
  placeOrder(bank, customer, { ...order, plan });
  return { bank, customer, account: account!, line, plan };
}

test('the account pays each instalment on its due date until the debt is paid off', () => {
  const { bank, customer, account, line, plan } = buyInInstalments();
  const before = availableOn(account);
  moveClock(bank, new Date(2027, 1, 5, 8));
  expect([availableOn(account), owedOn(line)]).toEqual([before, 60_000]);
  moveClock(bank, new Date(2027, 1, 5, 9));
  expect([availableOn(account), owedOn(line)]).toEqual([before - plan.monthly, 50_000]);
  moveClock(bank, new Date(2027, 11, 1));
  expect([availableOn(account), owedOn(line)]).toEqual([before - plan.total, 0]);
  const [statement] = statementsOf(customer, line.dossierNumber, new Date(2027, 2, 1).getTime())!;
  expect(statement?.lines.at(-1)).toBe('Totale del periodo: 100,00 EUR');
});

test('an instalment that the account can’t pay is paid a month later', () => {
  const { bank, account, line, plan } = buyInInstalments();
  const before = availableOn(account);
  post(account, { at: start, cents: -before, cause: '43', text: 'TUTTO' });
  moveClock(bank, new Date(2027, 1, 20));
  expect([availableOn(account), owedOn(line)]).toEqual([0, 60_000]);
  post(account, { at: bank.now(), cents: before, cause: '48', text: 'DI NUOVO' });
  moveClock(bank, new Date(2027, 6, 20));
  expect(owedOn(line)).toBe(10_000);
  moveClock(bank, new Date(2027, 7, 20));
  expect([availableOn(account), owedOn(line)]).toEqual([before - plan.total, 0]);
});

test('a new monthly instalment applies from the second instalment on', () => {
  const { bank, customer } = open('mario.rossi');
  const [line] = customer.lines;
  const uses = [{ at: start - 60 * DAY, shop: 'Polo Sud', cents: 90_000, description: 'Rateale' }];
  Object.assign(line!, { uses, payments: [], monthly: 5_000, iban: '' });
  changeMonthly(line!, 7_000, start);
  changeMonthly(line!, 8_000, start + DAY);
  moveClock(bank, new Date(2027, 2, 6));
  expect(line!.payments.map(({ cents }) => cents)).toEqual([5_000, 8_000]);
});

test('a blocked, expired or inactive card gives no cash advance', () => {
  const { customer } = open('carla.riva');
  const lending = dossierList(customer, start).filter(({ datiCarta }) => datiCarta?.vediRichiestaContante);
  expect(lending.map(({ datiCarta }) => datiCarta?.nomeCarta)).toEqual(['CARTA ORO', 'CARTA VIAGGI', 'CARTA PLATINO']);
});

test('a loan instalment that the account can’t pay is added after the last one', () => {
  const { bank, customer } = open('dario.monti');
  const [account] = customer.accounts;
  const loan = newLoan('dario.monti', start, { iban: account!.iban, months: 20 });
  customer.loans.push(loan);
  const [before, owed] = [availableOn(account!), debtOf(loan, start)];
  post(account!, { at: start, cents: -before, cause: '43', text: 'TUTTO' });
  moveClock(bank, new Date(2027, 1, 20));
  expect([availableOn(account!), debtOf(loan, bank.now())]).toEqual([0, owed]);
  post(account!, { at: bank.now(), cents: 300_000, cause: '48', text: 'DI NUOVO' });
  moveClock(bank, new Date(2027, 11, 20));
  expect(debtOf(loan, bank.now())).toBe(0);
  expect(availableOn(account!)).toBe(300_000 - 3 * instalmentOf(loan));
});

test('after a change of a loan’s instalment, the last instalment is only the remaining debt', () => {
  const { bank, customer } = open('dario.monti');
  const [account] = customer.accounts;
  const loan = newLoan('dario.monti', start, { iban: account!.iban, months: 24 });
  customer.loans.push(loan);
  const before = availableOn(account!);
  const { last, months } = planFor(loan, 100_000, start);
  changeInstalment(loan, 100_000, start);
  moveClock(bank, new Date(2028, 0, 20));
  expect(last).toBeLessThan(100_000);
  expect([availableOn(account!), debtOf(loan, bank.now())]).toEqual([before - (months - 1) * 100_000 - last, 0]);
  expect(paymentsOf(loan, bank.now()).at(-1)?.cents).toBe(last);
});
