import type { SimulatorePPMaterial, SimulatorePPPlan } from './records';
import {
  allowedPlans,
  amountLimits,
  categoriesOf,
  isGreen,
  nameProblem,
  planFor,
  purposesOf,
  rate,
  suggestedAmounts,
} from './rules';

const purpose = (id: number, category: string, place?: number): SimulatorePPMaterial => ({
  id,
  category,
  bondList: place ? [{ bondType: 13, minValue: place }] : [],
});

const bound = (bondType: number, minValue: number, maxValue: number, estremiCompresi: number) => ({
  id: 1,
  bondList: [{ bondType, minValue, maxValue, estremiCompresi }],
});

test('categories are sorted by the lowest position among their purposes, then by name', () => {
  const list = [purpose(1, 'casa e lavori'), purpose(2, 'Auto'), purpose(3, 'Moto', 5), purpose(4, 'Moto', 1)];
  expect(categoriesOf([...list, purpose(5, 'Casa', 2)])).toEqual(['Moto', 'Casa', 'Auto', 'casa e lavori']);
  expect(purposesOf([...list, purpose(6, 'Moto')], 'Moto').map(({ id }) => id)).toEqual([4, 3, 6]);
});

test.each([
  ['both limits are allowed', 3, { minAmount: 2_000, maxAmount: 30_000, above: 2_000 }],
  ['only the lower limit is allowed', 1, { minAmount: 2_000, maxAmount: 29_999, above: 2_000 }],
  ['only the upper limit is allowed', 2, { minAmount: 2_001, maxAmount: 30_000, above: 2_000 }],
  ['neither limit is allowed', 0, { minAmount: 2_001, maxAmount: 29_999, above: 2_000 }],
  ['the bank doesn’t say whether the limits are allowed', 7, undefined],
])('range of the loan amount: %s', (_, ends, limits) =>
  expect(amountLimits(bound(5, 2_000, 30_000, ends))).toEqual(limits),
);

test('a purpose without limits gets the default range, and its suggested amounts and green mark are read', () => {
  expect(amountLimits({ id: 1 })).toMatchObject({ minAmount: 1_000, maxAmount: 60_000 });
  expect(suggestedAmounts({ id: 1, bondList: [{ bondType: 8, minValue: '030060100150' }] })).toEqual([
    3_000, 6_000, 10_000, 15_000,
  ]);
  expect(isGreen({ id: 1, bondList: [{ bondType: 9, minValue: 0 }] })).toBe(false);
});

const plan = (durata: number, rata = 10_000): SimulatorePPPlan => ({ durata, rata });

test('only plans within the purpose’s limits are shown, and none without rules for both duration and instalment', () => {
  const material: SimulatorePPMaterial = {
    id: 1,
    bondList: [
      { bondType: 4, minValue: 12, maxValue: 60, estremiCompresi: 2 },
      { bondType: 6, minValue: 50, estremiCompresi: 3 },
    ],
  };
  const plans = [plan(12), plan(24), plan(36, 4_999), plan(60), plan(72)];
  expect(allowedPlans(plans, material).map(({ durata }) => durata)).toEqual([24, 60]);
  expect(allowedPlans(plans, { id: 1, bondList: material.bondList!.slice(0, 1) })).toEqual([]);
});

test.each<[number | undefined, string, number | undefined]>([
  [undefined, '36', 36],
  [undefined, '99', 60],
  [24, '36', 24],
  [12, '36', 24],
  [84, '36', 60],
])('of 24, 36 and 60 months, a choice of %s with a default of %s selects %s', (months, defaultDuration, expected) =>
  expect(planFor([plan(24), plan(36), plan(60)], months, { id: 1, defaultDuration })?.durata).toBe(expected),
);

test('rates are shown with two decimals', () => expect([745, 750, null].map(rate)).toEqual(['7,45%', '7,50%', '-%']));

test.each([
  ["Niccolò D'Amico-Riva", undefined],
  ['D’Amico', undefined],
  ['Anna Müller', undefined],
  [' ', 'Inserisci il tuo nome'],
  ['<b>', 'Usa solo lettere, numeri, spazi, apostrofi e trattini'],
])('the name "%s" is checked before the quote is sent', (name, problem) => expect(nameProblem(name)).toBe(problem));
