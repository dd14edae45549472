import { initialCustomers } from './customers';
import { birthOf, branchesIn, provincesOf, regions } from './territory';

test.each([
  ['22100', [['CO', 'COMO']]],
  ['22070', [['CO', 'CIRIMIDO', 'FENEGRÒ']]],
  ['99999', []],
])('postcode %s has the right province and towns', (postcode, expected) => {
  const found = provincesOf(postcode).map(({ acronym, municipality }) => [
    acronym,
    ...municipality.map(({ description }) => description),
  ]);
  expect(found).toEqual(expected);
});

test('every province belongs to exactly one region', () => {
  const provinces = regions().flatMap(({ province }) => province.map(({ acronym }) => acronym));
  expect([provinces.length, new Set(provinces).size]).toEqual([110, 110]);
  expect(branchesIn('Lombardia')).toHaveLength(3);
});

test('sex, birth date and birthplace are read from the fiscal code', () => {
  const now = Date.parse('2026-03-12T10:00:00Z');
  for (const { person } of initialCustomers(now)) {
    const [year = 0, month = 0, day = 0] = person.birthDate.split('-').map(Number);
    expect(birthOf(person.fiscalCode, now)).toMatchObject({
      date: new Date(year, month - 1, day).getTime(),
      gender: person.sex,
      city: person.birthCity.toUpperCase(),
      province: person.birthProvince,
    });
  }
});
