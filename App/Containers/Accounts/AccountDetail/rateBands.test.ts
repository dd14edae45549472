import { rateBands } from './rateBands';

const band = (minAmount: number, maxAmount: number, value: string) => ({
  name: 'TASSO_CREDITORE_ANNUO',
  minAmount,
  maxAmount,
  value,
});
const tariff = [band(0, 50_000, '2.55'), { ...band(0, 9, '9.00'), name: 'BOLLO' }, band(50_000.01, 1e9, '1.00')];

test.each([
  ['below the bound', 5_000_001, [['Tasso Lordo', '2,5 %']]],
  [
    'above it',
    6_000_000,
    [
      ['Tasso lordo fino a 50.000,00 €', '2,5 %'],
      ['Tasso lordo su 10.000,00 €', '1 %'],
    ],
  ],
])('%s', (_, balance, rows) => {
  expect(rateBands(tariff, balance).map(({ label, value }) => [label, value])).toEqual(rows);
});

test('a rate is cut, not rounded, and a missing one stays empty', () => {
  expect(rateBands([band(0, 1, '3.05')], 0)).toEqual([{ label: 'Tasso Lordo', value: '3 %' }]);
  expect(rateBands([], 0)).toEqual([{ label: 'Tasso Lordo', value: '' }]);
  expect(() => rateBands([band(5, 9, '1.00')], 0)).toThrow();
});
