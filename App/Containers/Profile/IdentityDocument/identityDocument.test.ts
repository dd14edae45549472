import { archiveName, changedBy, documentOf, isExtended, isNewDocument, issuerLabel } from './identityDocument';
import type { TypedDocument } from './identityDocument';

const day = (text: string) => new Date(`${text}T00:00`).getTime();

const licence: TypedDocument = {
  type: 4,
  number: 'U1K55501AB',
  rear: 'AB1234567',
  issued: day('2019-04-02'),
  expires: day('2029-06-15'),
  issuer: 'CUNEO',
  province: 'CN',
};

test.each<[Partial<TypedDocument>, boolean]>([
  [{}, false],
  [{ number: 'CA00001AA' }, true],
  [{ number: 'CA 00001' }, false],
  [{ number: '' }, false],
  [{ rear: 'AA9999999' }, false],
  [{ rear: 'aa9999999' }, true],
  [{ rear: '' }, false],
  [{ type: 5, rear: '' }, true],
  [{ type: undefined, number: 'X1' }, false],
  // A missing date must not count as a date in the distant past.
  [{ issued: undefined }, false],
  [{ expires: undefined }, false],
  [{ issued: day('2029-06-15') }, false],
  [{ issuer: '' }, false],
])('a document with %o can be sent: %s', (change, expected) => {
  expect(isNewDocument({ ...licence, ...change }, licence)).toBe(expected);
});

test('a type as text and the dates are sent back as the same type and days, in any time zone', () => {
  const stored = {
    type: '4',
    issueDate: Date.parse('2019-04-02T00:00+02:00'),
    expirationDate: Date.parse('2029-12-15T00:00+01:00'),
  };
  expect(changedBy(documentOf({ identityDocuments: [stored] }, []), '1').identityDocument).toMatchObject({
    docType: 4,
    isseDate: '2019-04-02',
    expiryDate: '2029-12-15',
  });
});

test('a stored date that can’t be read is missing', () => {
  const stored = { issueDate: 'ieri', expirationDate: '2029-12-15' } as unknown as { issueDate: number };
  expect(documentOf({ identityDocuments: [stored] }, [])).toMatchObject({
    issued: undefined,
    expires: day('2029-12-15'),
  });
});

test('a foreign document has no province', () => {
  const abroad = { type: 8, number: 'C01', issueNationAcronym: 'DEU' };
  const provinces = [{ code: 'CN', nome: 'CUNEO', comuni: ['CUNEO'] }];
  expect(documentOf({ identityDocuments: [abroad] }, provinces)).toMatchObject({ issuer: 'DEU', province: undefined });
  expect([8, 9, 1, undefined].map(issuerLabel)).toEqual([
    'Stato di emissione',
    'Provincia di emissione',
    'Comune di emissione',
    'Luogo di emissione',
  ]);
});

test.each([
  ['IMG_0001.JPG', 'IMG_0001.JPG'],
  ['fronte documento.pdf', 'fronte documento.pdf'],
  ['scan.jpeg', 'uploaded-file.jpeg'],
  ['carta.identità.pdf', 'uploaded-file.pdf'],
])('%s is stored in the archive as %s', (name, expected) => {
  expect(archiveName(name)).toBe(expected);
});

test.each([
  ['2020-01-30', false],
  ['2020-01-31', true],
  ['2021-09-29', true],
  ['2021-09-30', false],
])('a document that expired on %s was extended: %s', (text, expected) => {
  expect(isExtended(day(text))).toBe(expected);
});
