import type { ListFilters } from '../../../Components/ZynFiltersDrawer/filters';
import { filterMovements, sumLastMonth } from './filters';
import { movementLists } from './movementLists';

const now = new Date(2026, 2, 31, 12).getTime();
const march = (day: number, hour = 0) => new Date(2026, 2, day, hour).getTime();
const row = (insegna: string, importoFin: number | null, time: number | null = march(15), importoAnnulla = 0) => ({
  insegna,
  importoFin,
  importoAnnulla,
  dataTransazione: time === null ? null : { time },
});

const account = [row('in', 1_000), row('out', -1_500), row('undated', -20, null), row('late', -900, march(31, 23))];
const card = [row('use', 900), row('refund', 0, march(2), 1_500), row('no amount', null, march(3), 2_000)];

const cases: [string, typeof account, keyof typeof movementLists, ListFilters, string[]][] = [
  ['all', account, 'BankAccountTransactionHistory', {}, ['in', 'out', 'undated', 'late']],
  ['money in', account, 'BankAccountTransactionHistory', { typology: 'e' }, ['in']],
  ['the size of amounts', account, 'BankAccountTransactionHistory', { minAmount: 1_000 }, ['in', 'out']],
  [
    'both days of a period',
    account,
    'BankAccountTransactionHistory',
    { periodicity: 'custom', startDay: march(16), endDay: march(31) },
    ['undated', 'late'],
  ],
  ['uses of a card', card, 'CreditCardTransactionHistory', { typology: 'e' }, ['use']],
  ['refunds', card, 'CreditCardTransactionHistory', { typology: 'u' }, ['refund', 'no amount']],
  ['refunds by their size', card, 'CreditCardTransactionHistory', { minAmount: 1_000 }, ['refund', 'no amount']],
  ['instalments that were not given back', [row('storno', -1_500)], 'CreditCardRepayments', { minAmount: 1_000 }, []],
];

test.each(cases)('keeps %s', (_, rows, list, filters, kept) => {
  expect(filterMovements(rows, filters, movementLists[list]).map(({ insegna }) => insegna)).toEqual(kept);
});

test('sums income and expenses of the last thirty days, without undated movements', () => {
  expect(sumLastMonth([...account, row('old', 5_000, march(0, 23))], now)).toEqual({ income: 1_000, expense: 2_400 });
});
