import { changeOf, formOf, isComplete, raiseRights } from './limits';
import type { LimitsForm, LimitsGiven } from './limits';

const DAY = 86_400_000;
const limit = { posdaily: 30_000, posmonthly: 200_000, atmdaily: 50_000, atmmonthly: 150_000 };
const given = (kind: LimitsGiven['kind'], grevo: LimitsGiven['grevo'] = {}): LimitsGiven => ({ kind, limit, grevo });

test.each<[string, LimitsGiven['kind'], Partial<LimitsForm>, boolean]>([
  ['least', 'atm', { daily: 10_000 }, true],
  ['below the least', 'atm', { daily: 9_999 }, false],
  ['most a day', 'pos', { daily: 300_000, monthly: 300_000 }, true],
  ['more than the most a day', 'pos', { daily: 300_001, monthly: 400_000 }, false],
  ['less a month than a day', 'pos', { daily: 60_000, monthly: 50_000 }, false],
  ['no amount', 'atm', { monthly: null }, false],
  ['a raise of nothing', 'atm', { isRaised: true, raise: 0 }, false],
  ['the most for payments', 'pos', { isRaised: true, raise: 500_000 }, true],
  ['the same for withdrawals', 'atm', { isRaised: true, raise: 500_000 }, false],
  ['the same, switched off again', 'atm', { isRaised: false, raise: 500_000 }, true],
  ['a raise for today', 'atm', { isRaised: true, raise: 400, day: Date.now() }, false],
  ['a raise for no day', 'atm', { isRaised: true, raise: 400, day: NaN }, false],
])('%s', (_, kind, changed, good) => {
  expect(isComplete(given(kind), { ...formOf(given(kind)), ...changed })).toBe(good);
});

test('the other kind goes out as it came, and never its raise', () => {
  const raise = { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: Date.now() + 3 * DAY };
  const payments = given('pos', raise);
  expect(changeOf(payments, { ...formOf(payments), daily: 40_000 })).toEqual({ limit: { ...limit, posdaily: 40_000 } });
});

test('a raise counts from noon of its day, as text', () => {
  const form = { ...formOf(given('atm')), isRaised: true, raise: 90_000, day: new Date(2030, 2, 14, 23).getTime() };
  expect(changeOf(given('atm'), form).grevo).toEqual({
    grevoCashAdvance: 90_000,
    startDateAdvanceCashAmount: String(new Date(2030, 2, 14, 12).getTime()),
  });
});

test('a raise that is over stays as it is, and goes out again with its old day', () => {
  const day = new Date(2024, 2, 14, 12).getTime();
  const past = given('atm', { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: String(day) });
  expect(raiseRights(past)).toEqual({ canSwitch: false, canChange: false });
  expect(isComplete(past, formOf(past))).toBe(true);
  expect(changeOf(past, formOf(past)).grevo?.startDateAdvanceCashAmount).toBe(String(day));
  const today = given('atm', { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: new Date().setHours(12) });
  expect(raiseRights(today)).toEqual({ canSwitch: false, canChange: true });
});
