import { changeOf, formOf, isComplete, raiseRights } from './limits';
import type { LimitsForm, LimitsGiven } from './limits';

const DAY = 86_400_000;
const limit = { posdaily: 30_000, posmonthly: 200_000, atmdaily: 50_000, atmmonthly: 150_000 };
const given = (kind: LimitsGiven['kind'], grevo: LimitsGiven['grevo'] = {}): LimitsGiven => ({ kind, limit, grevo });

test.each<[string, LimitsGiven['kind'], Partial<LimitsForm>, boolean]>([
  ['the minimum', 'atm', { daily: 10_000 }, true],
  ['less than the minimum', 'atm', { daily: 9_999 }, false],
  ['the daily maximum', 'pos', { daily: 300_000, monthly: 300_000 }, true],
  ['more than the daily maximum', 'pos', { daily: 300_001, monthly: 400_000 }, false],
  ['a monthly limit below the daily one', 'pos', { daily: 60_000, monthly: 50_000 }, false],
  ['no amount', 'atm', { monthly: null }, false],
  ['a raise of 0', 'atm', { isRaised: true, raise: 0 }, false],
  ['the highest raise for payments', 'pos', { isRaised: true, raise: 500_000 }, true],
  ['the same raise for withdrawals', 'atm', { isRaised: true, raise: 500_000 }, false],
  ['the same raise, switched off again', 'atm', { isRaised: false, raise: 500_000 }, true],
  ['a raise for today', 'atm', { isRaised: true, raise: 400, day: Date.now() }, false],
  ['a raise without a date', 'atm', { isRaised: true, raise: 400, day: NaN }, false],
])('%s (%s, %j) is valid: %s', (_, kind, changed, good) => {
  expect(isComplete(given(kind), { ...formOf(given(kind)), ...changed })).toBe(good);
});

test('a change sends the other kind’s limits unchanged, and never its raise', () => {
  const raise = { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: Date.now() + 3 * DAY };
  const payments = given('pos', raise);
  expect(changeOf(payments, { ...formOf(payments), daily: 40_000 })).toEqual({ limit: { ...limit, posdaily: 40_000 } });
});

test('a raise’s date is sent as noon of that day, as a string', () => {
  const form = { ...formOf(given('atm')), isRaised: true, raise: 90_000, day: new Date(2030, 2, 14, 23).getTime() };
  expect(changeOf(given('atm'), form).grevo).toEqual({
    grevoCashAdvance: 90_000,
    startDateAdvanceCashAmount: String(new Date(2030, 2, 14, 12).getTime()),
  });
});

test('a past raise can’t be changed, and is sent again with its old date', () => {
  const day = new Date(2024, 2, 14, 12).getTime();
  const past = given('atm', { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: String(day) });
  expect(raiseRights(past)).toEqual({ canSwitch: false, canChange: false });
  expect(isComplete(past, formOf(past))).toBe(true);
  expect(changeOf(past, formOf(past)).grevo?.startDateAdvanceCashAmount).toBe(String(day));
  const today = given('atm', { grevoCashAdvance: 90_000, startDateAdvanceCashAmount: new Date().setHours(12) });
  expect(raiseRights(today)).toEqual({ canSwitch: false, canChange: true });
});
