import { createCountdown } from './countdown';

const START = Date.parse('2026-03-12T10:00:00Z');

let heard: string[];
let countdown: ReturnType<typeof createCountdown>;

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  heard = [];
  const hear = (what: string) => () => heard.push(`${what} ${(Date.now() - START) / 1000}`);
  countdown = createCountdown({ onTimeout: hear('over'), preTimeoutValue: 60, onPreTimeout: hear('soon') });
});
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

test.each<[number, string[]]>([
  [900, ['soon 841', 'over 901']],
  [60, ['soon 1', 'over 61']],
  [59, ['over 60']],
  [0, ['over 1']],
  [-20, ['over 1']],
])('started at %d it tells in time, and once', (seconds, expected) => {
  countdown.start(seconds);
  pass(2000);
  expect(heard).toEqual(expected);
});

test('set anew it keeps its pace, and one that has stopped stays so', () => {
  countdown.start(900);
  pass(800.4);
  countdown.restart(900);
  pass(840.6);
  expect(heard).toEqual(['soon 1641']);
  countdown.stop();
  countdown.restart(10);
  pass(2000);
  expect(heard).toHaveLength(1);
});

test.each([
  ['a machine that sleeps', 300, ['soon 841', 'over 901']],
  ['a long sleep', 3600, ['over 3700']],
  // By its own clock an hour has not passed yet.
  ['a clock set back', -3600, ['soon -2759', 'over -2699']],
])('%s stops no time', (_, jump, expected) => {
  countdown.start(900);
  pass(99);
  jest.setSystemTime(START + (99 + jump) * 1000);
  pass(1000);
  expect(heard).toEqual(expected);
});
