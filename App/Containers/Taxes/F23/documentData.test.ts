import {
  findUnfinished,
  isOfficeReady,
  isPaid,
  newTribute,
  officeFromPayment,
  referenceProblem,
  totalOf,
  tributesFromPayment,
} from './documentData';

const office = { ...officeFromPayment(), complainCode: 'A' };

test.each([
  ['', undefined],
  ['A'.repeat(16), expect.any(String)],
  ['1A'.repeat(8) + '7', undefined],
  ['1-'.repeat(8) + '7', expect.any(String)],
])('checks the reference number "%s"', (text, problem) => {
  expect(referenceProblem(text)).toEqual(problem);
});

test('with a reference number, only the dispute code is required', () => {
  const number = '1'.repeat(17);
  expect([isOfficeReady(office, ''), isOfficeReady(office, number)]).toEqual([false, true]);
  expect(isOfficeReady({ ...office, complainCode: '' }, number)).toBe(false);
  expect(isOfficeReady({ ...office, officeCode: 'TNC', descriptionCode: 'RP' }, '')).toBe(true);
});

test.each([
  ['an empty second row', { tributeCode: '', amount: null }, -1],
  ['a second row without a code', { tributeCode: '', amount: 500 }, 1],
  ['a second row with half a code', { tributeCode: '10', amount: 500 }, 1],
  ['a second row with a wrong recipient code', { tributeCode: '109T', amount: 500, recipientCode: 'F205X' }, 1],
])('finds the unfinished row: %s', (_, second, expected) => {
  const first = { tributeCode: '109T', amount: 1999, recipientCode: '' };
  expect(findUnfinished([first, { recipientCode: '', ...second }])).toBe(expected);
});

test('repeating an old payment copies its complete rows, in cents', () => {
  const rows = tributesFromPayment([
    { tributeCode: '109T', amount: 19.99 },
    { tributeCode: '964T', amount: 8.2 },
    { amount: 5 },
  ]);
  expect(rows.map(({ amount }) => amount)).toEqual([1999, 820]);
  expect(totalOf(rows)).toBe(2819);
  const none = tributesFromPayment([{ tributeCode: '109T', amount: null }]);
  expect([none.length, none.some(isPaid)]).toEqual([1, false]);
  expect(totalOf([newTribute()])).toBe(0);
});
