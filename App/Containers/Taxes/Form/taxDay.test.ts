import { printDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { dayFrom, paymentMoment, taxDayProblem, taxDays } from './taxDay';

const at = (now: string) => jest.useFakeTimers({ now: new Date(now) });
afterEach(() => jest.useRealTimers());

test.each([
  ['2025-04-16T19:59', '16/04/2025', '16/05/2025'],
  ['2025-04-16T20:00', '17/04/2025', '16/05/2025'],
  // After the cut-off time on Good Friday, the first open day follows Easter Monday. The last day would be a Sunday.
  ['2025-04-18T20:05', '22/04/2025', '16/05/2025'],
])('at %s a form can be paid from %s to %s', (now, first, last) => {
  at(now);
  const days = taxDays();
  expect([printDate(days.first), printDate(days.last)]).toEqual([first, last]);
  expect(taxDayProblem(days.first, days)).toBeUndefined();
  expect(taxDayProblem(days.last.getTime(), days)).toBeUndefined();
  expect(taxDayProblem(new Date('2025-04-25T10:00').getTime(), days)).toBe('Data non selezionabile');
});

test.each([
  // The cut-off time applies only to payments of the same day.
  ['2025-04-18T20:05', '2025-04-24T00:00', '24/04/2025'],
  ['2025-04-16T20:05', '2025-04-16T06:00', '17/04/2025'],
  ['2025-04-16T10:00', '2025-04-19T06:00', '22/04/2025'],
  ['2025-04-16T10:00', '2025-04-01T06:00', '16/04/2025'],
  // A draft can be saved while the day is only half typed.
  ['2025-04-18T20:05', '', '22/04/2025'],
])('at %s, %s is paid on %s', (now, day, expected) => {
  at(now);
  expect(printDate(paymentMoment(new Date(day).getTime()))).toBe(expected);
});

test('a past day is replaced by the first possible one', () => {
  at('2025-04-16T10:00');
  const days = taxDays();
  const dayOf = (old?: DateLike) => printDate(dayFrom(old, days));
  expect([dayOf(), dayOf('2025-03-01'), dayOf('2025-04-24')]).toEqual(['16/04/2025', '16/04/2025', '24/04/2025']);
  expect(dayOf(String(new Date('2025-04-24').getTime()))).toBe('24/04/2025');
});
