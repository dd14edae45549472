import { areFundsKnown, fundsSource } from './funds';
import { canAskAgain } from './waitingTime';

afterEach(() => jest.useRealTimers());

test.each([
  ['never requested before', null, 'OK', true],
  ['requested three days ago', new Date(2025, 2, 27, 0, 5).getTime(), 'OK', false],
  [
    'requested four days ago late in the evening, before summer time started',
    new Date(2025, 2, 26, 23, 50).getTime(),
    'OK',
    true,
  ],
  ['requested yesterday, with the date as a text', '2025-03-29T09:00:00', 'OK', false],
  ['requested on a date in the future', new Date(2025, 3, 2).getTime(), 'OK', false],
  ['requested on a date that can’t be read', 'ieri', 'OK', false],
  ['an early repayment is under way', null, 'ANT', false],
])('whether an early repayment can be requested: %s', (_, asked, position, can) => {
  jest.useFakeTimers({ now: new Date(2025, 2, 30, 9) });
  expect(canAskAgain(asked, position)).toBe(can);
});

test.each([
  ['Eredità', '', 'EREDITA', true],
  ['Altro', ' vendita casa ', 'altro: vendita casa', true],
  ['Altro', '   ', 'altro: ', false],
  ['Altro', "vendita dell'auto", "altro: vendita dell'auto", false],
  ['Altro', 'a'.repeat(51), `altro: ${'a'.repeat(51)}`, false],
  [null, '', '', false],
] as const)('source of the funds: %s %j', (source, reason, sent, isKnown) => {
  expect(fundsSource({ source, reason })).toBe(sent);
  expect(areFundsKnown({ source, reason })).toBe(isKnown);
});
