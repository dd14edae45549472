import { rateBands } from './rateBands';

const band = (minAmount: number | string, maxAmount: number, value: number | string) => ({
  name: 'TASSO_CREDITORE_ANNUO',
  minAmount,
  maxAmount,
  value,
});
const tariff = [band('0', 50_000, '2.55'), { ...band(0, 9, '9.00'), name: 'BOLLO' }, band(50_000.01, 1e9, 1)];

test.each([
  ['a balance within the first band has one rate', 5_000_001, [['Tasso Lordo', '2,55%']]],
  [
    'a balance above the first band has two rates',
    6_000_000,
    [
      ['Tasso lordo fino a 50.000,00 €', '2,55%'],
      ['Tasso lordo su 10.000,00 €', '1,00%'],
    ],
  ],
])('%s', (_, balance, rows) => {
  expect(rateBands(tariff, balance).map(({ label, value }) => [label, value])).toEqual(rows);
});

test('a missing rate stays empty, and a tariff without a rate from 0 euros throws an error', () => {
  expect(rateBands([band(0, 1, '')], 0)).toEqual([{ label: 'Tasso Lordo', value: '' }]);
  expect(rateBands([], 0)).toEqual([{ label: 'Tasso Lordo', value: '' }]);
  expect(() => rateBands([band(5, 9, '1.00')], 0)).toThrow();
});
