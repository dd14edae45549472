import { entryOf, findUnfinished, isComplete, isWellFormed, newTribute, totalOf, tributeFrom } from './tributes';
import type { Tribute } from './tributes';

const row = (given: Partial<Tribute> = {}): Tribute => ({
  ...newTribute(),
  sectionCode: 'ER',
  tributeCode: '1001',
  referenceYear: '2023',
  debtAmount: 150_000,
  ...given,
});

test.each<[string, Partial<Tribute>, boolean]>([
  ['whole', {}, true],
  ['of a credit', { debtAmount: null, creditAmount: 1 }, true],
  ['with an accent in its month', { division: 'èA1' }, true],
  ['without an amount', { debtAmount: null }, false],
  ['of nothing', { debtAmount: 0 }, false],
  ['with a deduction of nothing', { deduction: 0 }, false],
  ['without a section', { sectionCode: null }, false],
  ['with five signs as its code', { tributeCode: '10011' }, false],
  ['with half a year', { referenceYear: '23' }, false],
  ['with a hyphen in its month', { division: '1-2' }, false],
  ['of a thousand buildings', { realEstatesNumber: '1000' }, false],
])('checks whether a row %s is complete', (_, given, expected) => {
  expect(isComplete(row(given))).toBe(expected);
});

test.each<[string, Partial<Tribute>, number]>([
  ['an empty second row', newTribute(), -1],
  ['a second row with an amount but no section', { sectionCode: null }, 1],
  ['a second row with an amount and an invalid code', { tributeCode: '10011' }, 1],
])('finds the unfinished row: %s', (_, second, expected) => {
  expect(findUnfinished([row(), row(second)])).toBe(expected);
});

test('a row is sent in euros and capital letters, and read back unchanged', () => {
  const sent = entryOf(row({ tributeCode: '1a2b', realEstatesNumber: '007', deposit: true }));
  expect(sent).toEqual({
    sectionCode: 'ER',
    tributeCode: '1A2B',
    authorityCode: '',
    realEstatesChanged: '',
    repentance: '',
    deposit: 'X',
    balance: '',
    realEstatesNumber: 7,
    division: '',
    referenceYear: '2023',
    deduction: '',
    debitAmount: 1500,
    creditAmount: null,
  });
  expect(tributeFrom(sent)).toMatchObject({
    deposit: true,
    balance: false,
    realEstatesNumber: '7',
    debtAmount: 150_000,
  });
  expect(tributeFrom({ debitAmount: 0, creditAmount: 8.2, deduction: '1.15' })).toMatchObject({
    debtAmount: null,
    creditAmount: 820,
    deduction: 115,
  });
});

test('codes that the bank sends as numbers are read as text', () => {
  const numbers: object = { tributeCode: 3918, authorityCode: 205, referenceYear: 2026, division: 101 };
  const texts = { tributeCode: '3918', authorityCode: '205', referenceYear: '2026', division: '101' };
  expect(entryOf(tributeFrom(numbers))).toMatchObject(texts);
});

test('the total subtracts credits and ignores incomplete rows', () => {
  const rows = [row(), row({ debtAmount: null, creditAmount: 30_000 }), row({ sectionCode: null }), newTribute()];
  expect(totalOf(rows)).toBe(120_000);
  expect(isWellFormed(newTribute())).toBe(false);
});
