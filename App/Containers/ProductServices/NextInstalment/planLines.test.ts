import { planLines } from './planLines';

test.each([
  [
    '3 rate da 50,00 €<br/>TAN 0,00% - TAEG 12,50% - <strong>Commissione 2,00 €</strong>',
    ['3 rate da 50,00 €', 'TAN 0,00%', 'TAEG 12,50%', 'Commissione 2,00 €'],
  ],
  ['', ['', '', '', '']],
])('%s', (description, lines) => {
  expect(planLines(description).split('\n')).toEqual(lines);
});
