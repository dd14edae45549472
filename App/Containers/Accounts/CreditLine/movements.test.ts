import { toDay, toInstalable, toInstalled } from './movements';
import type { ListedMovement } from './movements';

const booked = (given: ListedMovement) => toInstalable([{ installmentFlag: true, amount: '60.00', ...given }], [])[0];
const pending = (given: ListedMovement) => toInstalable([], [{ installmentFlag: true, amount: '60.00', ...given }])[0];

test.each<[amount: string, cents: number | undefined]>([
  ['12.50', 1_250],
  ['1234,56', 123_456],
  ['1.234,56', 123_456],
  ['10.00', 1_000],
  ['9.99', undefined],
])('a booked movement of %s euros', (amount, cents) => expect(booked({ amount })?.amount).toBe(cents));

test('a pending movement keeps its sign', () => expect(pending({ amount: '-25.00' })?.amount).toBe(-2_500));

test.each<[ListedMovement, string]>([
  [{ shortDescription: 'Ferramenta Galli', abiCausal: '43' }, 'Ferramenta Galli'],
  [{ abiCausal: '34', provenanceCode: '0821' }, 'Giroconto'],
  [{ abiCausal: '34', provenanceCode: '0000' }, 'Disposizioni di giroconto'],
  [{ abiCausal: '??' }, ''],
])('%j is called %s', (movement, name) => expect(booked(movement)?.descForView).toBe(name));

test('a purchase without a description of its own also names the shop', () => {
  const description = 'MCC:5251 FERRAMENTA GALLI';
  expect(booked({ abiCausal: '43', description })?.counterparty).toBe('FERRAMENTA GALLI');
  expect(booked({ abiCausal: '43', description, shortDescription: 'Galli' })?.counterparty).toBeUndefined();
});

test('booked and pending movements form one list, newest first, without those that the bank excludes', () => {
  const list = toInstalable(
    [
      { installmentFlag: true, amount: '60', executionDate: '2024-03-05' },
      { installmentFlag: false, amount: '80', executionDate: '2024-03-09' },
      { installmentFlag: true, amount: '70', executionDate: 'ieri' },
    ],
    [{ installmentFlag: true, amount: '90', executionDate: '2024-03-07' }],
  );
  expect(list.map(({ amount }) => amount)).toEqual([9_000, 6_000, 7_000]);
  expect([toInstalable(undefined, null), toInstalled(undefined)]).toEqual([[], []]);
});

test('a date at midnight stays the same day in any time zone, and other times stay unchanged', () => {
  expect(new Date(toDay('2024-03-05')).toISOString()).toMatch(/^2024-03-05/);
  expect(toDay(Date.parse('2024-03-04T23:00Z'))).toBe(Date.parse('2024-03-05T05:00Z'));
  expect(toDay(Date.parse('2024-03-05T20:15Z'))).toBe(Date.parse('2024-03-05T20:15Z'));
  expect(toDay(null)).toBeNaN();
});

test('repeated spaces in a description become one', () =>
  expect(toInstalled([{ description: 'FERRAMENTA    GALLI' }])[0]?.description).toBe('FERRAMENTA GALLI'));
