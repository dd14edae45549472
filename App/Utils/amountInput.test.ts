import { amountProblem, formatValue, presetValue, valueToNumberCents } from './amountInput';

test.each([
  ['', '', null],
  [',', '0,', 0],
  ['9,5', '9,5', 950],
  ['1.5', '1,5', 150],
  ['1,5.', '1,5', 150],
  // In JavaScript 1.15 * 100 is 114.99999999999999.
  ['1,15', '1,15', 115],
  ['1.000', '1000', 100000],
  ['€ 12.500', '12500', 1250000],
  ['0.500', '0,50', 50],
  ['1234.567', '1234,56', 123456],
  ['1234,567', '1234,56', 123456],
  ['123456789012', '12345678901', 1234567890100],
  ['€ 1.234,56', '1234,56', 123456],
  ['1.234.567', '1234567', 123456700],
  ['1.234.567,8', '1234567,8', 123456780],
  ['1,234.56', '1234,56', 123456],
  ['1,234,567', '1234567', 123456700],
  ['€. 12.50', '12,50', 1250],
  ['€. 12', '12', 1200],
  ['€,50', '0,50', 50],
  ['1.234€,56', '1234,56', 123456],
  ['12.50.', '12,50', 1250],
  ['1.234.', '1234', 123400],
  ['1,234.', '1234,', 123400],
  // The customer adds a separator in front of "1234,".
  ['.1234,', '1234,', 123400],
])('the input "%s" becomes "%s", which is %s cents', (typed, kept, cents) => {
  expect(formatValue(typed)).toBe(kept);
  expect(valueToNumberCents(kept)).toBe(cents);
});

test('a field for whole euros ignores the cents', () => {
  expect(valueToNumberCents('12,34', true)).toBe(1200);
});

test.each([
  ['50,5', '50,50'],
  ['1500', '1500,00'],
  ['12.5', '125,00'],
  ['1.234.567,89', '1234567,89'],
  ['-', ''],
  [undefined, ''],
])('the preset amount %s fills the field with "%s"', (text, value) => {
  expect(presetValue(text)).toBe(value);
});

const SEPA = { maxValue: 60_000_00, maxMessage: 'massimo', availableBalanceExceedMessage: 'saldo' };

test.each([
  ['an empty field', null, {}, 'Inserisci un importo valido'],
  ['an empty required field', null, { required: true }, ''],
  ['an empty optional field', null, { optional: true, minValue: 1 }, undefined],
  ['zero with a minimum of one cent', 0, { minValue: 1 }, ''],
  ['one cent with a minimum of one cent', 1, { minValue: 1 }, undefined],
  ['the maximum amount', 60_000_00, SEPA, undefined],
  ['a cent above the maximum', 60_000_01, SEPA, 'massimo'],
  ['above the maximum, but within the balance', 60_000_01, { ...SEPA, availableBalance: 70_000_00 }, 'massimo'],
  ['above the balance', 70_000_01, { ...SEPA, availableBalance: 70_000_00 }, 'saldo'],
  ['a cent from an empty account', 1, { ...SEPA, availableBalance: 0 }, 'saldo'],
  ['a cent from an overdrawn account', 1, { ...SEPA, availableBalance: -5_00 }, 'saldo'],
  ['above a limit without a message', 60_000_01, { maxValue: 60_000_00 }, "L'importo massimo consentito è 60.000,00 €"],
  ['above a balance without a message', 2, { availableBalance: 1 }, 'Importo superiore al saldo'],
  ['below a limit without a message', 9_99, { minValue: 10_00 }, "L'importo minimo consentito è 10,00 €"],
])('%s', (_, cents, limits, problem) => {
  expect(amountProblem(cents === null ? '' : String(cents), cents, limits)).toBe(problem);
});
