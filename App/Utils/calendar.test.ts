import {
  addWorkingDays,
  fixDateForService,
  getCurrentDateSub,
  getDateByRecurrentDay,
  getFirstDate,
  getNextWorkingDayRemastered,
  isClosedDay,
  isHoliday,
  isWorkingDay,
  setPermittedDay,
} from './calendar';
import type { FirstDateOptions } from './calendar';

/** A moment of the phone's own calendar, as "2025-04-18 19:59". */
const at = (text: string) => new Date(text.replace(' ', 'T'));
const now = (text: string) => jest.useFakeTimers().setSystemTime(at(text));

afterEach(() => jest.useRealTimers());

test.each([
  ['2025-12-25', true],
  ['2026-06-02', true],
  ['2026-11-02', false],
  ['2025-03-01', true],
  ['2025-03-02', true],
  ['2025-03-03', false],
  // Mondays after Easter, the earliest and the latest possible among them.
  ['2024-04-01', true],
  ['2025-04-21', true],
  ['2026-04-06', true],
  ['1818-03-23', true],
  ['2038-04-26', true],
  ['1954-04-19', true],
  ['1981-04-20', true],
  ['2025-04-28', false],
  ['2024-10-04', false],
  ['2027-10-04', true],
])('%s is closed: %p', (day, closed) => {
  expect(isClosedDay(day)).toBe(closed);
  expect(isWorkingDay(at(`${day} 22:59`))).toBe(!closed);
  expect(isWorkingDay(at(`${day} 23:00`))).toBe(false);
});

test.each(['2026-04-05', '2027-03-28', '2026-10-04'])('%s is a holiday, though a Sunday', (day) => {
  expect(isHoliday(at(`${day} 10:00`))).toBe(true);
});

const upTo20: FirstDateOptions = { coTime: [20, 0] };
const anyDayUpTo2359: FirstDateOptions = { coTime: [23, 59], anyDay: true };
const anyDayAnyHour: FirstDateOptions = { coTime: [], anyDay: true };

test.each<[string, string | null, FirstDateOptions | undefined, string]>([
  // Good Friday; Monday is a holiday.
  ['2025-04-18 19:59', null, upTo20, '2025-04-18 19:59'],
  ['2025-04-18 20:00', null, upTo20, '2025-04-22 01:00'],
  ['2025-03-07 23:30', null, undefined, '2025-03-10 01:00'],
  ['2025-03-08 10:00', null, undefined, '2025-03-10 01:00'],
  ['2025-03-08 23:59', null, anyDayUpTo2359, '2025-03-08 23:59'],
  ['2025-03-04 23:59', null, anyDayUpTo2359, '2025-03-05 01:00'],
  ['2025-12-25 10:00', null, anyDayUpTo2359, '2025-12-25 10:00'],
  ['2025-12-25 23:59', null, anyDayAnyHour, '2025-12-25 23:59'],
  // A picked day is tried with the present time.
  ['2025-03-04 21:15', '2025-03-11', upTo20, '2025-03-12 01:00'],
  ['2025-03-04 10:15', '2025-03-11', upTo20, '2025-03-11 10:15'],
  ['2025-03-04 10:15', '2025-03-03', upTo20, '2025-03-04 10:15'],
  // The clocks change on the way to the ninetieth day.
  ['2025-08-28 10:00', '2025-11-26', undefined, '2025-11-26 10:00'],
  ['2025-08-28 10:00', '2025-11-27', undefined, '2025-08-28 10:00'],
])('at %s, an order for %p with %p goes out on %s', (present, from, options, first) => {
  now(present);
  expect(getFirstDate(from, options)).toEqual(at(first));
});

test('who lives by another clock hands in the present', () => {
  now('2025-03-04 10:00');
  expect(getFirstDate('2026-04-18', { ...upTo20, now: at('2026-04-17 20:30') })).toEqual(at('2026-04-20 01:00'));
});

test('the present moves on while the app is open', () => {
  now('2025-04-18 19:50');
  expect(getFirstDate(null, upTo20)).toEqual(at('2025-04-18 19:50'));
  jest.advanceTimersByTime(15 * 60_000);
  expect(getFirstDate(null, upTo20)).toEqual(at('2025-04-22 01:00'));
});

test.each([
  ['2025-03-04 10:00', 0, '2025-03-04 10:00'],
  ['2025-03-04 10:00', 1, '2025-03-05 06:00'],
  ['2025-03-04 23:30', 1, '2025-03-06 06:00'],
  ['2025-03-09 23:30', 1, '2025-03-11 06:00'],
  ['2025-12-24 10:00', 1, '2025-12-29 06:00'],
  ['2025-04-17 10:00', 3, '2025-04-23 06:00'],
])('%s and %i working days is %s', (from, count, to) => {
  expect(addWorkingDays(at(from), count)).toEqual(at(to));
});

test('the working day after is never the day itself', () => {
  expect(getNextWorkingDayRemastered(at('2025-03-04 09:00'))).toEqual(at('2025-03-05 09:00'));
  expect(getNextWorkingDayRemastered(at('2025-03-07 23:30'))).toEqual(at('2025-03-10 23:30'));
});

test.each([
  ['2025-12-29 10:00', 5, '2026-01-05 10:00'],
  ['2025-01-30 10:00', 15, '2025-02-15 10:00'],
  ['2025-03-10 10:00', 13, '2025-04-13 10:00'],
  ['2025-12-12 10:00', 5, '2026-01-05 10:00'],
])('at %s, a monthly payment on day %i starts on %s', (present, day, first) => {
  now(present);
  expect(getDateByRecurrentDay(day)).toEqual(at(first));
});

test('fifteen days ago may be last month', () => {
  now('2025-03-03 10:00');
  expect(getCurrentDateSub(15)).toEqual(at('2025-02-16 10:00'));
});

test('a monthly payment falls on the last day of months that are too short', () => {
  expect(setPermittedDay(2024, 1, 31)).toBe(29);
  expect(setPermittedDay(2023, 1, 31)).toBe(28);
  expect(setPermittedDay(2025, 3, 31)).toBe(30);
  expect(setPermittedDay(2025, 11, 31)).toBe(31);
});

test('a day goes to the services at ten in the morning', () => {
  expect(fixDateForService('20250304')).toBe(at('2025-03-04 10:00').getTime());
});
