/*
 * These tests set a monthly sweep on an account and move the bank's clock over the end of January
 * 2027. They compare the balances of the account and the deposit before and after.
 */
import { createBank } from './bank';
import { addOrder } from './orders';
import { availableOn, balanceOf } from './products';

const start = new Date(2027, 0, 20, 9).getTime();

function open() {
  const bank = createBank({ clock: { now: () => start } });
  const customer = bank.find('ugo.landi')!;
  const [account, , deposit] = customer.accounts;
  // The threshold is in euros while balances are in cents, so 2000 here is 200_000 in the
  // expectations.
  account!.sweep = { threshold: 2000, changed: start };
  const moveClock = (date: Date) => {
    bank.setNow(date.getTime());
    bank.catchUp();
  };
  return { customer, account: account!, deposit: deposit!, moveClock };
}

test('at the end of the month, money above the threshold moves to the deposit account once', () => {
  const { account, deposit, moveClock } = open();
  const [before, saved] = [availableOn(account), balanceOf(deposit)];
  moveClock(new Date(2027, 0, 31, 21));
  expect(availableOn(account)).toBe(before);
  // The clock crosses the month end, goes back and crosses it again. A second sweep must not
  // follow.
  moveClock(new Date(2027, 1, 1));
  moveClock(new Date(2027, 0, 30));
  moveClock(new Date(2027, 1, 2));
  expect(balanceOf(account)).toBe(200_000);
  expect(balanceOf(deposit)).toBe(saved + before - 200_000);
});

test('payments after the end of the month don’t reduce the money moved at the end of the month', () => {
  const { customer, account, deposit, moveClock } = open();
  const [before, saved] = [availableOn(account), balanceOf(deposit)];
  const day = new Date(2027, 1, 10).getTime();
  const payer = account.dossierNumber;
  addOrder(customer, start, { kind: 'topUp', cents: 5_000, payer, payee: { lastName: 'Landi' }, day });
  // One jump passes both the month end and the top-up of 10 February. They must be handled in
  // order of date: the sweep leaves 200_000, then the top-up takes 5_000.
  moveClock(new Date(2027, 1, 12));
  expect(balanceOf(deposit)).toBe(saved + before - 200_000);
  expect(balanceOf(account)).toBe(195_000);
});
