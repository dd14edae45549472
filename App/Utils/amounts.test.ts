import {
  formatAmount,
  formatCurrencyForService,
  formatMoney,
  formatPercent,
  parseAmountTransaction,
  printValuta,
} from './amounts';
import { formatForView, somma } from './math';

test.each([
  [123456, '1.234,56'],
  [99999999, '999.999,99'],
  [100000000, '1.000.000,00'],
  [50, '0,50'],
  [7, '0,07'],
  [-5, '-0,05'],
  [-123456, '-1.234,56'],
  ['12345', '123,45'],
  // Fractions of a cent come from euros times 100.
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
  [1234.5, '1.234,50'],
  [-1234567.8, '-1.234.567,80'],
  [-0.5, '-0,50'],
  [5, '5,00'],
  ['1234.5', '1.234,50'],
  ['1.234,5', '1.234,50'],
  ['12.', '12,00'],
  ['1.234', '1.234,00'],
  ['1.234.567', '1.234.567,00'],
  ['€12,50', '12,50'],
  [somma(10.1, 0.2), '10,30'],
  [null, '0,00'],
  ['abc', '0,00'],
])('%p euros are shown as %s', (euros, text) => {
  expect(formatForView(euros)).toBe(text);
});

test.each([
  [0.1, 0.2, 0.3],
  ['12,5', '0,25', 12.75],
  ['1.234,5', 1, 1235.5],
  // The trap: a point in a text stands between thousands.
  ['12.50', 0, 1250],
  [undefined, 5, 5],
  ['abc', 3, 3],
  [-1.005, 0, -1],
])('%p and %p make %p', (a, b, sum) => {
  expect(somma(a, b)).toBe(sum);
});

test.each([
  ['1234.56', 123456],
  ['12.5', 1250],
  ['0.07', 7],
  ['12', 1200],
  ['12.509', 1250],
  ['-0.50', -50],
  ['1.15', 115],
  ['', null],
])("a service's %p is %p cents", (text, cents) => {
  expect(parseAmountTransaction(text)).toBe(cents);
});

test.each([
  ['1.234,56', '1234.56'],
  ['12,5', '12.5'],
  ['1234.56', '1234.56'],
])('a typed %p goes to the bank as %s', (typed, sent) => {
  expect(formatCurrencyForService(typed)).toBe(sent);
  expect(formatCurrencyForService(typed, true)).toBe(Number(sent));
});

test('nothing typed is no amount', () => {
  expect(formatCurrencyForService('', true)).toBeUndefined();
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

test('a currency is known by its exact code', () => {
  expect(['EUR', 'USD', 'GBP', 'eur', 'CHF', null].map(printValuta)).toEqual([' €', ' $', ' £', '', '', '']);
});
