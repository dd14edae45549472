import { boundsHint, chosenInstalment, findChangeBlock, recapPlan } from './instalment';
import type { Bounds, InstalmentChoice } from './instalment';

const DAY = 86_400_000;
const bounds: Bounds = [5_000, 12_345];

test.each<[InstalmentChoice, Bounds, number | string | undefined]>([
  [{ kind: null, typed: null }, bounds, undefined],
  [{ kind: 'M', typed: null }, bounds, 5_000],
  [{ kind: 'N', typed: null }, ['5000', '12345'], '12345'],
  [{ kind: 'P', typed: 4_999 }, bounds, undefined],
  [{ kind: 'P', typed: 5_000 }, bounds, 5_000],
  [{ kind: 'P', typed: 12_345 }, ['5000', '12345'], 12_345],
  [{ kind: 'P', typed: 12_346 }, bounds, undefined],
  [{ kind: 'P', typed: null }, bounds, undefined],
  // A missing or zero bound shows as "-" and can't be chosen.
  [{ kind: 'M', typed: null }, [undefined, 12_345], undefined],
  [{ kind: 'N', typed: null }, [5_000, 0], undefined],
])('the instalment for the choice %j with the bounds %j', (choice, given, instalment) =>
  expect(chosenInstalment(choice, given)).toBe(instalment),
);

test('the hint prints the bounds in euros, in the format of the amount field', () =>
  expect(boundsHint(bounds)).toBe('Importo compreso tra 50,00 € e 123,45 €'));

test.each([
  [5, '3 rate da 50,01 €\n1 rata finale a saldo del debito residuo'],
  [3, '1 rata da 50,01 €\n1 rata finale a saldo del debito residuo'],
  [2, '1 rata finale a saldo del debito residuo'],
  [1, undefined],
  [undefined, undefined],
])('a plan of %s months', (maxDurata, rest) => {
  const card = { rataAttualeSelezionata: 6_000, dataRataBilling: '05/02/2026' };
  const first = '1 rata da 60,00 € del 05/02/2026';
  expect(recapPlan(card, { maxDurata, rataCalcolo: 5_001 })).toBe([first, rest].filter(Boolean).join('\n'));
});

test.each([
  ['never changed', 3, 0, undefined, undefined],
  ['changed 29 days ago', 3, 1, 29, 'tooSoon'],
  ['changed 30 days ago', 3, 1, 30, undefined],
  ['changed as often as allowed', 3, 3, 400, 'tooOften'],
  ['changed more often than allowed', 3, 4, 400, undefined],
])('a loan %s', (_, allowed, times, days, reason) => {
  const dataUltimoCambio = days === undefined ? null : { time: Date.now() - days * DAY };
  const option = { dettaglioOpzione: { numCambiRataFatti: times, dataUltimoCambio } };
  expect(findChangeBlock({ numCambioRataTotali: allowed }, option)?.kind).toBe(reason);
});

test('after February, the first day for the next change is 30 days later, not one month later', () => {
  jest.useFakeTimers({ now: new Date(2026, 1, 20) });
  const time = new Date(2026, 1, 10).getTime();
  const option = { dettaglioOpzione: { numCambiRataFatti: 1, dataUltimoCambio: { time } } };
  expect(findChangeBlock({ numCambioRataTotali: 3 }, option)).toEqual({
    kind: 'tooSoon',
    from: new Date(2026, 2, 12).getTime(),
  });
  jest.useRealTimers();
});
