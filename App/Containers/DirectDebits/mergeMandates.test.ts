import type { SepaDirectDebits } from '../../Models/payments';
import { dateToPrint } from '../../Utils/mandates';
import { mergeMandates } from './mergeMandates';

const day = (month: number, date: number) => new Date(2025, month - 1, date).getTime();

const record = (type: string, status: string, mandateId: string | null, given: Partial<SepaDirectDebits> = {}) => ({
  type,
  status,
  mandateId,
  accountNumber: '1',
  ...given,
});

/** Describes each listed mandate as "reference type status date". */
const rowsOf = (...records: SepaDirectDebits[]) =>
  mergeMandates(records).map((row) => {
    const date = new Date(dateToPrint(row) ?? NaN);
    return `${row.mandateId} ${row.type} ${row.status} ${date.getDate()}/${date.getMonth() + 1}`;
  });

const [january, february, march] = [day(1, 2), day(2, 5), day(3, 3)];
const on = (insertDate: number) => ({ insertDate });

test('each mandate is listed once, as its open request if there is one', () => {
  const records = [
    record('MAN', 'ACTIVE', 'M1', on(day(1, 4))),
    record('REQ REVOKE', 'RUNNING', 'M1', on(day(2, 7))),
    record('REQ REVOKE', 'BOOKED', 'M1', on(february)),
    record('REQ EXECUTION', 'EXECUTED', 'M1', on(january)),
    record('MAN', 'REVOKED', 'M2', { ...on(day(1, 1)), closureDate: day(1, 20) }),
    record('REQ EXECUTION', 'BOOKED', 'm2', on(march)),
  ];
  const before = structuredClone(records);
  expect(rowsOf(...records)).toEqual(['m2 REQ EXECUTION BOOKED 3/3', 'M1 REQ REVOKE BOOKED 2/1']);
  expect(records).toEqual(before);
});

test.each<[string, SepaDirectDebits[], string[]]>([
  [
    'the same reference on two accounts means two mandates',
    [record('MAN', 'ACTIVE', 'M', on(january)), record('MAN', 'BLOCKED', 'M', { ...on(february), accountNumber: '2' })],
    ['M MAN BLOCKED 5/2', 'M MAN ACTIVE 2/1'],
  ],
  [
    'a blocked mandate is listed as blocked, even if its revocation is requested',
    [record('MAN', 'BLOCKED', 'M', on(january)), record('REQ REVOKE', 'RUNNING', 'M', on(february))],
    ['M MAN BLOCKED 2/1'],
  ],
  [
    'a closed mandate shows its closing date, but is sorted by its start',
    [
      record('MAN', 'REVOKED', 'OLD', { ...on(january), closureDate: march }),
      record('MAN', 'ACTIVE', 'NEW', on(february)),
    ],
    ['NEW MAN ACTIVE 5/2', 'OLD MAN REVOKED 3/3'],
  ],
  [
    'an open request wins over a later refused one',
    [record('REQ EXECUTION', 'BOOKED', 'M', on(january)), record('REQ EXECUTION', 'REFUSED', 'M', on(february))],
    ['M REQ EXECUTION BOOKED 2/1'],
  ],
  [
    'a refused request isn’t listed if a later one was executed',
    [record('REQ EXECUTION', 'REFUSED', 'M', on(january)), record('REQ EXECUTION', 'EXECUTED', 'M', on(february))],
    [],
  ],
  [
    'requests without a reference are all listed; with equal dates the larger key comes first',
    [
      record('REQ EXECUTION', 'BOOKED', null, { ...on(january), identificationKey: '9' }),
      record('REQ EXECUTION', 'REFUSED', null, { ...on(january), identificationKey: '10' }),
    ],
    ['null REQ EXECUTION REFUSED 2/1', 'null REQ EXECUTION BOOKED 2/1'],
  ],
  [
    'refused mandates and records of unknown types are left out',
    [record('MAN', 'REFUSED', 'A'), record('man', 'ACTIVE', 'B'), record('REQ', 'BOOKED', 'C')],
    [],
  ],
])('%s', (_, records, expected) => {
  expect(rowsOf(...records)).toEqual(expected);
});
