import { areFundsKnown, fundsSource } from './funds';
import { canAskAgain } from './settlement';

afterEach(() => jest.useRealTimers());

test.each([
  ['never asked', null, 'OK', true],
  ['three days ago', new Date(2025, 2, 27, 0, 5).getTime(), 'OK', false],
  ['four days ago, late, with a clock that was put forward since', new Date(2025, 2, 26, 23, 50).getTime(), 'OK', true],
  ['as a text', '2025-03-29T09:00:00', 'OK', false],
  ['in the future', new Date(2025, 3, 2).getTime(), 'OK', false],
  ['no date at all', 'ieri', 'OK', false],
  ['under way', null, 'ANT', false],
])('%s', (_, asked, position, can) => {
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
] as const)('%s %j', (source, reason, sent, isKnown) => {
  expect(fundsSource({ source, reason })).toBe(sent);
  expect(areFundsKnown({ source, reason })).toBe(isKnown);
});
