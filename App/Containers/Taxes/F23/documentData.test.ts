import {
  isOfficeReady,
  isPaid,
  newTribute,
  officeBefore,
  referenceProblem,
  totalOf,
  tributesBefore,
} from './documentData';

const office = { ...officeBefore(), complainCode: 'A' };

test.each([
  ['', undefined],
  ['A'.repeat(16), expect.any(String)],
  ['1A'.repeat(8) + '7', undefined],
  ['1-'.repeat(8) + '7', expect.any(String)],
])('the reference number "%s"', (text, problem) => {
  expect(referenceProblem(text)).toEqual(problem);
});

test('a reference number says it all but for one code', () => {
  const number = '1'.repeat(17);
  expect([isOfficeReady(office, ''), isOfficeReady(office, number)]).toEqual([false, true]);
  expect(isOfficeReady({ ...office, complainCode: '' }, number)).toBe(false);
  expect(isOfficeReady({ ...office, officeCode: 'TNC', descriptionCode: 'RP' }, '')).toBe(true);
});

test('of an old payment only whole rows come back, in whole cents', () => {
  const rows = tributesBefore([
    { tributeCode: '109T', amount: 19.99 },
    { tributeCode: '964T', amount: 8.2 },
    { amount: 5 },
  ]);
  expect(rows.map(({ amount }) => amount)).toEqual([1999, 820]);
  expect(totalOf(rows)).toBe(2819);
  const none = tributesBefore([{ tributeCode: '109T', amount: null }]);
  expect([none.length, none.some(isPaid)]).toEqual([1, false]);
  expect(totalOf([newTribute()])).toBe(0);
});
