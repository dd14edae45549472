import { emissionDate, findPayeeProblem, shippingAddresses } from './draft';

afterEach(() => jest.useRealTimers());

test.each([
  ['on a working Friday', new Date(2025, 2, 14, 10), new Date(2025, 2, 19, 6)],
  ['late on that Friday', new Date(2025, 2, 14, 23, 30), new Date(2025, 2, 20, 6)],
  ['before Easter', new Date(2025, 3, 17, 10), new Date(2025, 3, 23, 6)],
])('the issue date of a draft ordered %s', (_, now, day) => {
  jest.useFakeTimers({ now });
  expect(new Date(emissionDate())).toEqual(day);
});

test.each([
  ["Niccolò D'Amico", undefined],
  ['a'.repeat(30), undefined],
  ['a'.repeat(31), 'Intestatario non valido'],
  ['   ', 'Intestatario non valido'],
  ["'", 'Intestatario non valido'],
  ['Jörg', 'Intestatario non valido'],
  ['Rossi 2', 'Intestatario non valido'],
  ['', 'Inserisci intestatario'],
])('payee %j: %s', (payee, problem) => expect(findPayeeProblem(payee)).toBe(problem));

test('the customer chooses between two addresses if they differ, even if only in the house number', () => {
  const residency = { street: 'Via Tasso', number: '8', postalCode: '24121', city: 'Bergamo', province: 'BG' };
  const typesOf = (domicile: typeof residency | null, registered: typeof residency | null = residency) =>
    shippingAddresses({ residency: registered, domicile }).map(({ type }) => type);
  expect(typesOf({ ...residency, number: '10' })).toEqual(['D', 'R']);
  expect(typesOf({ ...residency })).toEqual(['R']);
  expect(typesOf(null)).toEqual(['R']);
  expect(typesOf(residency, null)).toEqual(['D']);
});
