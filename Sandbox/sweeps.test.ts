import { createBank } from './bank';
import { addOrder } from './orders';
import { availableOn, balanceOf } from './products';
import { sweepAccounts } from './sweeps';

test('at the end of each month what lies above the threshold is on the deposit account, once', () => {
  const bank = createBank();
  const start = new Date(2027, 0, 20, 9).getTime();
  bank.reset(start);
  const customer = bank.find('ugo.landi')!;
  const [account, , deposit] = customer.accounts;
  const [before, saved] = [availableOn(account!), balanceOf(deposit!)];
  account!.sweep = { threshold: 2000, changed: start, sweptTo: start };
  const sweepOn = (date: Date) => sweepAccounts([customer], date.getTime());
  sweepOn(new Date(2027, 0, 31, 21));
  expect(availableOn(account!)).toBe(before);
  sweepOn(new Date(2027, 1, 1));
  sweepOn(new Date(2027, 1, 2));
  expect(balanceOf(account!)).toBe(200_000);
  expect(balanceOf(deposit!)).toBe(saved + before - 200_000);
});

test('what is paid after the end of the month is not missing from what it puts aside', async () => {
  const bank = createBank();
  const start = new Date(2027, 0, 20, 9).getTime();
  bank.reset(start);
  const customer = bank.find('ugo.landi')!;
  const [account, , deposit] = customer.accounts;
  const [before, saved] = [availableOn(account!), balanceOf(deposit!)];
  account!.sweep = { threshold: 2000, changed: start, sweptTo: start };
  const day = new Date(2027, 1, 10).getTime();
  const payer = account!.dossierNumber;
  addOrder(customer, start, { kind: 'topUp', cents: 5_000, payer, payee: { lastName: 'Landi' }, day });
  bank.setNow(new Date(2027, 1, 12).getTime());
  await bank.handle({ method: 'GET', url: '/', headers: {} });
  expect(balanceOf(deposit!)).toBe(saved + before - 200_000);
  expect(balanceOf(account!)).toBe(195_000);
});
