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
  // The bank may have stored a town without its postcode.
  [{ postalCode: '' }, false],
  // The app hasn't found a town for the postcode, or the customer hasn't chosen one.
  [{ city: '' }, false],
  [{ nation: '' }, false],
  [{ nation: 'DEU', number: '' }, true],
])('an address with %o is complete: %s', (change, expected) => {
  expect(isComplete({ ...moiola, ...change })).toBe(expected);
});

test('a foreign residence is sent with the province "EE" and no postcode, a foreign domicile unchanged', () => {
  const sent = changedBy({ residence: berlin, domicile: berlin });
  expect(sent.residence).toEqual({ ...berlin, postalCode: '', province: 'EE' });
  expect(sent.domicile).toEqual(berlin);
});

test('older records name the domicile’s country in another field', () => {
  const person = { residency: moiola, domicile: { ...berlin, nation: null, nationality: 'DEU' } };
  expect(addressesOf({ person, mainRegistry: {} })).toEqual({ residence: moiola, domicile: berlin });
});
