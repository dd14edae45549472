import { feeOf, isUrgentPossible, methodCards } from './methodsAndFees';

const tariff = [
  { name: 'BONIFICO_OUT_SEPA', minAmount: 0, maxAmount: 1000, value: '0.00' },
  { name: 'BONIFICO_OUT_SEPA_PRIORITARI', minAmount: 0, maxAmount: 500, value: 0 },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 0, maxAmount: 1000, value: '1.00' },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 900, maxAmount: 2000, value: '2.00' },
];

test.each([
  ['ORDINARIO', 999, 'Gratuito'],
  // The amount has to be below `maxAmount`, so at 1000 the tariff has no fee.
  ['ORDINARIO', 1000, '-'],
  ['URGENTE', 499, 'Gratuito'],
  ['URGENTE', 500, '-'],
  ['ISTANTANEO', 900, '1,00 €'],
  ['ISTANTANEO', 901, '2,00 €'],
] as const)('%s of %i cents costs %s', (method, cents, fee) => {
  expect(feeOf(method, cents, tariff)).toBe(fee);
});

test.each([
  ['2025-06-09T12:00:00.000', true],
  ['2025-06-09T12:00:00.001', false],
  ['2025-06-07T10:00', false],
  ['2025-06-02T10:00', false],
  ['2025-04-21T10:00', false],
])('an urgent transfer is possible at %s: %s', (now, isPossible) => {
  expect(isUrgentPossible(new Date(now))).toBe(isPossible);
});

test.each<[number, boolean | undefined, RegExp | undefined]>([
  [1_500_000, true, undefined],
  [1_500_000, undefined, undefined],
  [1_500_001, undefined, /^Non puoi .* per importi superiori a 15\.000,00 €$/],
  [100, false, /^L'IBAN che hai inserito appartiene/],
  [1_500_001, false, /superiore a 15\.000,00 € e l'IBAN/],
])(
  'the problem of an instant transfer of %i cents, if the payee’s bank accepts it: %s',
  (cents, isReachable, problem) => {
    const cards = methodCards({ cents, isReachable, canBeUrgent: false });
    expect(cards.map((card) => !card.problem)).toEqual([true, false, !problem]);
    if (problem) expect(cards[2]?.problem).toMatch(problem);
  },
);
