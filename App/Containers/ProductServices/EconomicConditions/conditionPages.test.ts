import type { DatiCarta } from '../../../Models/customer';
import { amount, conditionPages, rate } from './conditionPages';

test.each<[string, DatiCarta, string, string]>([
  [
    'a percentage wins over the amount',
    { speseAnticipoContPercentuale: 300, speseAnticipoContImporto: 500 },
    'Spese anticipo contanti',
    '3,00%',
  ],
  [
    'zero per cent is none',
    { speseAnticipoContPercentuale: 0, speseAnticipoContImporto: 500 },
    'Spese anticipo contanti',
    '5,00 €',
  ],
  ['the least that is asked', { speseAtmPercentuale: 300, minimoSpeseAtm: 250 }, 'Spese ATM', '3,00% (minimo: 2,50 €)'],
  ['no least', { speseAtmPercentuale: 300 }, 'Spese ATM', '3,00%'],
  ['nothing known', { speseAtmPercentuale: 0 }, 'Spese ATM', 'Non previsto'],
])('%s', (_, card, label, value) => {
  const { conditions } = conditionPages.EconomicConditions.costs(card);
  expect(Object.fromEntries(conditions)[label]).toBe(value);
});

test('what is free differs from what is unknown', () => {
  expect([amount(0), amount(null), rate('1980'), rate(0), rate(undefined)]).toEqual([
    '0,00 €',
    'Non previsto',
    '19,80%',
    '0,00%',
    'Non previsto',
  ]);
});
