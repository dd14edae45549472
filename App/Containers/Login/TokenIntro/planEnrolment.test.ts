import { planEnrolment } from './planEnrolment';

const phones = (...identifiers: (string | null)[]) =>
  identifiers.map((physicalDeviceIdentifier, index) => ({ physicalDeviceIdentifier, deviceIdentifier: String(index) }));

test.each`
  registered                            | phone        | change   | replaced
  ${phones()}                           | ${'mine'}    | ${false} | ${undefined}
  ${phones('mine')}                     | ${'mine'}    | ${false} | ${'0'}
  ${phones('other')}                    | ${'mine'}    | ${false} | ${undefined}
  ${phones('other', 'mine')}            | ${'mine'}    | ${true}  | ${'1'}
  ${phones('mine', 'mine')}             | ${'mine'}    | ${true}  | ${'1'}
  ${phones('other', 'another', 'mine')} | ${'mine'}    | ${true}  | ${undefined}
  ${phones(null, '')}                   | ${undefined} | ${true}  | ${undefined}
  ${phones(null, '')}                   | ${''}        | ${true}  | ${undefined}
`('$registered on "$phone"', ({ registered, phone, change, replaced }) => {
  const { shouldChangeToken, tokenToChange } = planEnrolment(registered, phone);
  expect([shouldChangeToken, tokenToChange?.deviceIdentifier]).toEqual([change, replaced]);
});
