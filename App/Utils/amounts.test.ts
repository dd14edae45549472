import { formatAmount, formatMoney, formatPercent, parseAmountTransaction, printValuta } from './amounts';

test.each([
  [123456, '1.234,56'],
  [99999999, '999.999,99'],
  [100000000, '1.000.000,00'],
  [50, '0,50'],
  [7, '0,07'],
  [-5, '-0,05'],
  [-123456, '-1.234,56'],
  ['12345', '123,45'],
  // Amounts have fractions of a cent after a conversion from euros.
  [1.005 * 100, '1,00'],
  [0.5, '0,01'],
  [-1234.5, '-12,35'],
  [-0.4, '0,00'],
  [0, '0,00'],
  [null, '0,00'],
  [undefined, '0,00'],
  ['', '0,00'],
])('%p cents are shown as %s', (cents, text) => {
  expect(formatAmount(cents)).toBe(text);
});

test.each([
  [12.5, '12,50'],
  ['12.50', '12,50'],
  ['12,5', '12,50'],
  ['1.234,56', '1.234,56'],
  [1234567.891, '1.234.567,89'],
  [0.125, '0,13'],
  [-7, '7,00'],
  ['abc,d', 'abc,d'],
])('%p euros of any sign are shown as %s', (euros, text) => {
  expect(formatMoney(euros)).toBe(text);
});

test.each([
  ['1234.56', 123456],
  ['12.5', 1250],
  ['0.07', 7],
  ['12', 1200],
  ['12.509', 1250],
  ['12,50', 1250],
  ['1.234,56', 123456],
  ['-0.50', -50],
  ['1.15', 115],
  [12.5, 1250],
  ['', null],
])("a service's %p is %p cents", (euros, cents) => {
  expect(parseAmountTransaction(euros)).toBe(cents);
});

test.each([
  [1234, '12,34%'],
  [0, '0,00%'],
  [-150, '-1,50%'],
  [12.5, '0,13%'],
  [1234567, '12345,67%'],
  [null, null],
])('a rate of %p is %p', (rate, text) => {
  expect(formatPercent(rate)).toBe(text);
});

test('only the exact codes of three currencies have a sign', () => {
  expect(['EUR', 'USD', 'GBP', 'eur', 'CHF', null].map(printValuta)).toEqual([' €', ' $', ' £', '', '', '']);
});
