import { isCreditCardOffered } from './offers';

test.each([
  [[], true],
  [['1020304050'], true],
  [['1020304050', '2010304050'], false],
  [[2_010_304_050], false],
])('with the cards %j, another credit card is offered: %s', (numbers, expected) => {
  expect(isCreditCardOffered(numbers.map((dossierNumber) => ({ dossierNumber })))).toBe(expected);
});
