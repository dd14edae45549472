import { dateToPrint, isClosed } from './mandates';

const all = { lastInsertDate: 4, insertDate: 2, executionDate: 1, closureDate: 3 };

test.each([
  [{ ...all, status: 'ACTIVE' }, 4],
  [{ ...all, status: 'revoked' }, 3],
  [{ ...all, status: 'CANCELED', closureDate: null }, 2],
  [{ executionDate: 1 }, 1],
  [{ closureDate: 3, status: 'ACTIVE' }, null],
  [{}, null],
])('the mandate %p shows the date %p', (mandate, date) => {
  expect(dateToPrint(mandate)).toBe(date);
});

test('the bank spells the status "CANCELED" with one L', () => {
  expect(isClosed({ status: 'CANCELLED' })).toBe(false);
});
