import { dayRules, firstMoment, proposedMoment } from './executionDay';

afterEach(() => jest.useRealTimers());

const at = (text: string) => new Date(text.replace(' ', 'T'));

test.each([
  ['ownTransfer', '2027-10-01 22:59', '2027-10-01 22:59'],
  // The bank would still take it today, but its calendar offers that day no more.
  ['ownTransfer', '2027-10-01 23:30', '2027-10-01 23:30'],
  ['ownTransfer', '2027-10-01 23:59', '2027-10-02 01:00'],
  // A weekend, and a holiday on the Monday after it.
  ['transfer', '2027-10-01 23:30', '2027-10-05 01:00'],
  ['transfer', '2027-10-05 10:00', '2027-10-05 10:00'],
] as const)('an order of the kind %s that begins at %s is proposed for %s', (kind, now, day) => {
  jest.useFakeTimers({ now: at(now) });
  expect(new Date(proposedMoment(dayRules[kind]))).toEqual(at(day));
});

test.each([
  ['late in the evening the day that was chosen stays', '2027-10-01 23:30', '2027-10-05 00:00', '2027-10-05 01:00'],
  ['but not today', '2027-10-05 23:30', '2027-10-05 00:00', '2027-10-06 01:00'],
  ['nor a Saturday', '2027-10-01 10:00', '2027-10-09 00:00', '2027-10-11 01:00'],
])('%s', (_, now, chosen, day) => {
  jest.useFakeTimers({ now: at(now) });
  expect(new Date(firstMoment(dayRules.transfer, at(chosen)))).toEqual(at(day));
});
