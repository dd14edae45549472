import { dayRules, proposedMoment } from './executionDay';

afterEach(() => jest.useRealTimers());

const at = (text: string) => new Date(text.replace(' ', 'T'));

test.each([
  ['ownTransfer', '2027-10-01 22:59', '2027-10-01 22:59'],
  // The bank would still take it today, but its calendar offers that day no more.
  ['ownTransfer', '2027-10-01 23:30', '2027-10-02 01:00'],
  // A weekend, and a holiday on the Monday after it.
  ['transfer', '2027-10-01 23:30', '2027-10-05 01:00'],
  ['transfer', '2027-10-05 10:00', '2027-10-05 10:00'],
] as const)('an order of the kind %s that begins at %s is proposed for %s', (kind, now, day) => {
  jest.useFakeTimers({ now: at(now) });
  expect(new Date(proposedMoment(dayRules[kind]))).toEqual(at(day));
});
