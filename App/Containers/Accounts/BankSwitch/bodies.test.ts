import { recordOf, requestBody } from './bodies';
import type { RequestRecord } from './bodies';
import { entriesOf, isComplete, newRecord, stepsOf } from './record';
import type { UlvestaModel } from './record';

const account = { dossierNumber: '1', iban: 'IT60X0542811101000000123456' };
const holder = { ndg: '', name: 'Alma', surname: 'Ricci', email: 'alma@posta.example' };

const payer = { name: 'Corvena', nation: 'ITA', address: 'Via del Mare', number: '3', cap: '00184', city: 'Berlin' };
const roma = { city: 'Roma', province: 'RM' };

const bodyOf = (given: Partial<UlvestaModel>, resumed?: RequestRecord) =>
  requestBody({ account, holder, record: { ...newRecord(), ...given }, resumed });

test.each<[string, Partial<UlvestaModel>, object]>([
  [
    'some outgoing orders',
    { hasOutgoing: true, outgoing: 'some', ibanList: entriesOf(['IT1', '']) },
    { somePermOrderFlag: true, allPermOrderFlag: false, permOrderList: ['IT1'] },
  ],
  [
    'all outgoing orders, without the IBANs typed before',
    { hasOutgoing: true, outgoing: 'all', ibanList: entriesOf(['IT1']) },
    { somePermOrderFlag: false, allPermOrderFlag: true, permOrderList: [] },
  ],
  [
    'a payer in Italy',
    { hasIncoming: true, announcer: 'zynera', payer: { ...payer, place: roma } },
    {
      transfComunZynerFlag: true,
      recurComunZynerFlag: false,
      transfCreditList: [
        expect.objectContaining({ address: 'Via del Mare 3', cap: '00184', cityStateNation: 'RomaRM,ITA' }),
      ],
    },
  ],
  [
    'a payer abroad',
    { hasIncoming: true, payer: { ...payer, nation: 'DEU', place: roma } },
    { transfCreditList: [expect.objectContaining({ city: 'Berlin', cap: '', cityStateNation: 'Berlin,DEU' })] },
  ],
  ['no payer once incoming transfers are deselected', { payer }, { transfCreditFlag: false, transfCreditList: [] }],
])('%s', (_, given, expected) => expect(bodyOf(given)).toMatchObject(expected));

test('a new request has no number; a resumed request keeps its number and its data', () => {
  expect(bodyOf({})).toMatchObject({ principalNdg: '00000000', dossierId: undefined, dossierStatus: '' });
  const first = bodyOf({
    hasIncoming: true,
    hasRecurring: true,
    recurring: 'all',
    announcer: 'customer',
    payer: { ...payer, place: roma },
  });
  const resumed = { ...first, dossierId_enc: 'x', remedyTicket: 'T1' };
  const { holderList: _, ...again } = requestBody({ account, holder, record: recordOf(resumed), resumed });
  const { holderList: __, ...same } = first;
  expect(again).toEqual({ ...same, dossierId: 'x', dossierStatus: 'SOS', idRemedyTicket: 'T1' });
});

test.each<[Partial<UlvestaModel>, string]>([
  [{ closesAccount: true }, ''],
  [{ hasOutgoing: true, outgoing: 'all' }, 'outgoing'],
  [{ hasIncoming: true, hasRecurring: true, recurring: 'some' }, 'payer payerAddress recurring recurList announcement'],
])('a request with %j has only the steps that it needs', (given, expected) =>
  expect(
    stepsOf({ ...newRecord(), ...given })
      .slice(3, -1)
      .join(' '),
  ).toBe(expected),
);

test('a step is complete once all its fields are valid', () => {
  const record = newRecord();
  expect(isComplete.newAccount(record)).toBe(true);
  expect(isComplete.newAccount({ ...record, portabilityDate: Date.now() })).toBe(false);
  expect(isComplete.payerAddress({ ...record, payer })).toBe(false);
  expect(isComplete.payerAddress({ ...record, payer: { ...payer, place: roma } })).toBe(true);
});
