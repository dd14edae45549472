import { dateToPrint, isClosed } from './mandates';

const all = { lastInsertDate: 4, insertDate: 2, executionDate: 1, closureDate: 3 };

test.each([
  [{ ...all, status: 'ACTIVE' }, 4],
  [{ ...all, status: 'revoked' }, 3],
  [{ ...all, status: 'CANCELED', closureDate: null }, 2],
  [{ executionDate: 1 }, 1],
  [{ closureDate: 3, status: 'ACTIVE' }, null],
  [{}, null],
])('the mandate %p is dated %p', (mandate, date) => {
  expect(dateToPrint(mandate)).toBe(date);
});

test('with two L nothing is closed', () => {
  expect(isClosed({ status: 'CANCELLED' })).toBe(false);
});
