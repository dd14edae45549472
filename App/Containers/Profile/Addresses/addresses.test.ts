import { addressesOf, changedBy, isComplete } from './addresses';
import type { TypedAddress } from './addresses';

const moiola: TypedAddress = {
  nation: 'ITA',
  postalCode: '12010',
  street: 'Via Roma',
  number: '12/B',
  city: 'MOIOLA',
  province: 'CN',
};
const berlin = {
  nation: 'DEU',
  postalCode: '10115',
  street: 'Lindenallee',
  number: '4',
  city: 'BERLIN',
  province: 'X',
};

test.each<[Partial<TypedAddress>, boolean]>([
  [{}, true],
  [{ number: '12-B' }, false],
  [{ number: '' }, false],
  [{ street: ' ' }, false],
  // The bank may have a town without one.
  [{ postalCode: '' }, false],
  // No town has been found, or chosen.
  [{ city: '' }, false],
  [{ nation: '' }, false],
  [{ nation: 'DEU', number: '' }, true],
])('an address with %o will do: %s', (change, expected) => {
  expect(isComplete({ ...moiola, ...change })).toBe(expected);
});

test('a residence abroad has neither postcode nor province, a domicile keeps what it has', () => {
  const sent = changedBy({ residence: berlin, domicile: berlin });
  expect(sent.residence).toEqual({ ...berlin, postalCode: '', province: 'EE' });
  expect(sent.domicile).toEqual(berlin);
});

test('the country of an older domicile counts', () => {
  const person = { residency: moiola, domicile: { ...moiola, nation: null, nationality: 'ITA' } };
  expect(addressesOf({ person, mainRegistry: {} })).toEqual({ residence: moiola, domicile: moiola });
});
