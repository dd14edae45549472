import { createCountdown } from './countdown';

const START = Date.parse('2026-03-12T10:00:00Z');

let calls: string[];
let countdown: ReturnType<typeof createCountdown>;

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  calls = [];
  const record = (name: string) => () => calls.push(`${name} ${(Date.now() - START) / 1000}`);
  countdown = createCountdown({ onTimeout: record('over'), preTimeoutValue: 60, onPreTimeout: record('soon') });
});
afterEach(() => jest.useRealTimers());

const advance = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

test.each<[number, string[]]>([
  [900, ['soon 841', 'over 901']],
  [60, ['soon 1', 'over 61']],
  [59, ['over 60']],
  [0, ['over 1']],
  [-20, ['over 1']],
])('a countdown of %d seconds calls each callback once, at the right time', (seconds, expected) => {
  countdown.start(seconds);
  advance(2000);
  expect(calls).toEqual(expected);
});

test('`restart` changes the remaining time, but never starts a stopped countdown', () => {
  countdown.start(900);
  advance(800.4);
  countdown.restart(900);
  advance(840.6);
  expect(calls).toEqual(['soon 1641']);
  countdown.stop();
  countdown.restart(10);
  advance(2000);
  expect(calls).toHaveLength(1);
});

test.each([
  ['the phone sleeps for a short time', 300, ['soon 841', 'over 901']],
  ['the phone sleeps for longer than the countdown', 3600, ['over 3700']],
  // The recorded times are negative, because the clock was set back by an hour.
  ["the phone's clock is set back", -3600, ['soon -2759', 'over -2699']],
])('the countdown continues when %s', (_, jump, expected) => {
  countdown.start(900);
  advance(99);
  jest.setSystemTime(START + (99 + jump) * 1000);
  advance(1000);
  expect(calls).toEqual(expected);
});
