import { acceptedPaymentTexts } from './acceptedPayment';

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-10-01T10:00') }));
afterEach(() => jest.useRealTimers());

const made = { title: 'Hai effettuato un giroconto!', text: 'Controlla nella lista' };
const booked = { title: 'Hai richiesto un giroconto!' };
const midnight = new Date('2027-10-02T00:00').getTime();

test.each([
  ['at once', { day: new Date('2027-10-01T23:59').getTime() }, made],
  ['on an unknown day', { day: undefined }, made],
  [
    'tomorrow',
    { day: midnight },
    { ...booked, isPending: true, text: 'Sarà eseguito il 02/10/2027.\nControlla nella lista' },
  ],
  [
    'periodically',
    { day: midnight, isRecurring: true },
    { ...booked, isPending: true, text: 'Il primo sarà eseguito il 02/10/2027.\nControlla nella lista' },
  ],
])('the confirmation page describes a payment that is made %s', (_, when, expected) => {
  expect(acceptedPaymentTexts({ ...made, booked }, when)).toEqual(expected);
});
