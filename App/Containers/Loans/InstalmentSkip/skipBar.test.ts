import { printDate } from '../../../Utils/dates';
import { skipBar } from './skipBar';

const last = new Date(2024, 2, 15, 10).getTime();

afterEach(() => jest.useRealTimers());

const barOn = (now: Date, allowed: number | undefined, skipped: number) => {
  jest.useFakeTimers({ now });
  return skipBar(allowed, { dettaglioOpzione: { numSaltiRataFatti: skipped, dataUltimoSalto: { time: last } } });
};

test('a year has to pass', () => {
  const bar = barOn(new Date(2025, 2, 15, 12), 3, 1);
  expect(bar?.kind === 'tooSoon' && printDate(bar.from)).toBe('15/03/2025');
  expect(barOn(new Date(2025, 2, 16, 12), 3, 1)).toBeUndefined();
});

test('before that, the contract’s number counts as well, where it is known', () => {
  const soon = new Date(2024, 5, 15);
  expect(barOn(soon, 3, 3)).toEqual({ kind: 'tooOften' });
  expect(barOn(soon, undefined, 3)).toMatchObject({ kind: 'tooSoon' });
  expect(barOn(new Date(2025, 5, 15), 3, 3)).toBeUndefined();
});

test('who has never skipped one can', () => {
  expect(skipBar(3, { dettaglioOpzione: { numSaltiRataFatti: 0, dataUltimoSalto: null } })).toBeUndefined();
});
