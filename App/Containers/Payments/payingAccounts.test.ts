import { hasNumber } from './payingAccounts';

const iban = 'IT60X0542811101000000123456';

test.each([
  ['000000123456', true],
  [' 000000123456 ', true],
  [123_456, true],
  ['000000123457', false],
  // Another account, 000000012345.
  [12_345, false],
  ['', false],
  [null, false],
])('finds the account by the number %j: %s', (number, expected) => {
  expect(hasNumber({ iban }, number)).toBe(expected);
});
