import type { DatiCarta } from '../../../Models/customer';
import { amount, conditionPages, rate } from './conditionPages';

test.each<[string, DatiCarta, string, string]>([
  [
    'a fee with a percentage and an amount shows the percentage',
    { speseAnticipoContPercentuale: 300, speseAnticipoContImporto: 500 },
    'Spese anticipo contanti',
    '3,00%',
  ],
  [
    'a fee of zero per cent shows the amount',
    { speseAnticipoContPercentuale: 0, speseAnticipoContImporto: 500 },
    'Spese anticipo contanti',
    '5,00 €',
  ],
  [
    'a percentage with a minimum fee',
    { speseAtmPercentuale: 300, minimoSpeseAtm: 250 },
    'Spese ATM',
    '3,00% (minimo: 2,50 €)',
  ],
  ['a percentage without a minimum fee', { speseAtmPercentuale: 300 }, 'Spese ATM', '3,00%'],
  ['a fee without any value', { speseAtmPercentuale: 0 }, 'Spese ATM', 'Non previsto'],
])('%s', (_, card, label, value) => {
  const { conditions } = conditionPages.EconomicConditions.costs(card);
  expect(Object.fromEntries(conditions)[label]).toBe(value);
});

test('a fee of zero is shown as zero, a missing fee as "Non previsto"', () => {
  expect([amount(0), amount(null), rate('1980'), rate(0), rate(undefined)]).toEqual([
    '0,00 €',
    'Non previsto',
    '19,80%',
    '0,00%',
    'Non previsto',
  ]);
});
