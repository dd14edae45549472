import { printDate } from '../../../Utils/dates';
import { skipObstacle } from './skipObstacle';

const last = new Date(2024, 2, 15, 10).getTime();

afterEach(() => jest.useRealTimers());

const obstacleOn = (now: Date, allowed: number | undefined, skipped: number) => {
  jest.useFakeTimers({ now });
  return skipObstacle(allowed, { dettaglioOpzione: { numSaltiRataFatti: skipped, dataUltimoSalto: { time: last } } });
};

test('an instalment can be skipped a year after the last skip', () => {
  const obstacle = obstacleOn(new Date(2025, 2, 15, 12), 3, 1);
  expect(obstacle?.kind === 'tooSoon' && printDate(obstacle.from)).toBe('15/03/2025');
  expect(obstacleOn(new Date(2025, 2, 16, 12), 3, 1)).toBeUndefined();
});

test('within a year of the last skip, reaching the contract’s number of skips is given as the reason, if known', () => {
  const soon = new Date(2024, 5, 15);
  expect(obstacleOn(soon, 3, 3)).toEqual({ kind: 'tooOften' });
  expect(obstacleOn(soon, undefined, 3)).toMatchObject({ kind: 'tooSoon' });
  expect(obstacleOn(new Date(2025, 5, 15), 3, 3)).toBeUndefined();
});

test('a customer who has never skipped an instalment can skip one', () => {
  expect(skipObstacle(3, { dettaglioOpzione: { numSaltiRataFatti: 0, dataUltimoSalto: null } })).toBeUndefined();
});
