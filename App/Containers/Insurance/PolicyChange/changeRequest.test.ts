import type { Coverage, OndevaDetails, OndevaService } from '../../../Models/insurance';
import { newPolicy, offerFor } from '../../../../Sandbox/policies';
import { changeRequest } from './changeRequest';
import type { CoverageChange, PolicyRecords } from './changeRequest';
import { coverageItem } from './coverageItems';
import type { CoverageItem } from './coverageItems';
import { premiumAfter } from './premium';
import { getQuestions } from './questionnaire';

const offer = offerFor(newPolicy('prova', 0));
const item = (code: string): CoverageItem => coverageItem(offer, code)!;
const level = (code: string, wanted: string) =>
  item(code).coveragePricesOptions.find(({ priceCode }) => priceCode === wanted)!;

const held = (coverage: string, price: string, priceCost: number, endDate?: number): Coverage => ({
  coverage,
  price,
  priceCost,
  startDate: 5,
  endDate,
  actualDescription: '',
});

const accident = held('DG01', 'Medio', 4.5);
const home = held('DG04', 'Alto', 7.4);
const ending = held('DG06', 'Base', 9, 99);

const question = (code: string, yes: string, warranty?: string) => ({
  code,
  typeQuestion: 'domandaRispostaSiNo',
  textQuestion: 'Vero?',
  possibleAnswers: ['1', '2'].map((end) => ({ code: `${code}_${end}`, description: end === yes ? 'Si' : 'No' })),
  warrantylist: warranty ? [{ codeWarranty: warranty }] : [],
});

const records = (allCoverages: Coverage[], option?: OndevaService['option']): PolicyRecords => ({
  policy: { dossierNumber: '7', status: 'OK', referenceIban: 'IT1' },
  details: {
    allCoverages,
    questionnaire: {
      codeQuestionnaire: 'adeg_v3',
      questionsWithoutAreaList: [question('D0', '2'), question('D1', '1')],
    },
    service: { option, ondevaPolicy: null },
  } as OndevaDetails,
  offer,
  needs: [
    { sectionId: 'B', sectionPriority: 2, questionList: [{ questionId: 'Q9' }] },
    {
      sectionId: 'A',
      sectionPriority: 1,
      questionList: ['DG01', 'DG03', 'DG06'].map((warrantyCode) => ({
        questionId: warrantyCode,
        answerList: [{ answerId: 'RS01', eligibleWarrantyList: [{ warrantyCode }] }],
      })),
    },
  ],
});

/** For each coverage in the request: its code, the kind of change, its level, its start date and its end date. */
const coverageRows = (coverageChange: CoverageChange, given = records([ending, home, accident])) =>
  changeRequest(coverageChange, given)?.product[0]?.productPricing.map((one) => [
    one.codeWarranty,
    one.codeWarrantyFather,
    one.awardsLevels.map((award) => award.level).join(),
    one.dateRateEffect,
    one.endDate,
  ]);

const modify = (code: string): CoverageChange => ({
  kind: 'modify',
  item: item('DG01'),
  held: accident,
  level: level('DG01', code),
});
const remove = (one: Coverage): CoverageChange => ({ kind: 'delete', item: item(one.coverage), held: one });

test('the request lists the unchanged coverages first, and the changed coverage last', () => {
  const others = [
    ['DG06', null, 'B', 5, 99],
    ['DG04', null, 'H', 5, null],
  ];
  expect(coverageRows(modify('H'))).toEqual([...others, ['DG01', '3', 'H', null, null]]);
  expect(coverageRows(modify('B'))).toEqual([...others, ['DG01', '4', 'B', null, null]]);
  expect(coverageRows(remove(accident))).toEqual([...others, ['DG01', '2', 'M', 5, null]]);
  // A coverage that is about to end and is added again appears twice: with its end date, and as new.
  expect(coverageRows({ kind: 'new', item: item('DG06'), level: level('DG06', 'M'), questions: [] })).toEqual([
    ...others,
    ['DG01', null, 'M', 5, null],
    ['DG06', '1', 'M', null, null],
  ]);
});

test.each<[string, Coverage[], OndevaService['option'], string, string]>([
  ['one of several coverages', [accident, home], 'Annulment', 'VA', '3967'],
  ['the last coverage in the first month', [accident, ending], 'Annulment', '20', '1899'],
  ['the last coverage after the first month', [accident], 'Cancellation', 'DS', '4313'],
  ['the last coverage of a policy that can’t be cancelled', [accident], null, 'VA', '3967'],
])('removing %s', (_, allCoverages, option, event, treatmentCode) => {
  const request = changeRequest(remove(accident), records(allCoverages, option));
  expect(request).toMatchObject({ typeEvent: { code: event }, codGecature: { treatmentCode } });
  expect(request?.questionnaire === null).toBe(event !== 'VA');
});

test('a request to add a coverage contains the customer’s answers and insurance needs', () => {
  const asked = { questionsWithoutAreaList: [question('D1', '1'), question('D2', '2'), question('S3', '2', 'DG03')] };
  const questions = getQuestions(asked, 'DG03');
  const coverageChange: CoverageChange = { kind: 'new', item: item('DG03'), level: level('DG03', 'M'), questions };
  const request = changeRequest(coverageChange, records([accident, ending]));
  const { questionsWithoutAreaList: answers } = request!.questionnaire as typeof asked;
  expect(answers.map(({ possibleAnswers }) => possibleAnswers[0]?.code)).toEqual(['D1_1', 'D2_2', 'S3_2']);
  expect(request?.questionnaireDN.demandsAndNeedsData.map(({ answerCode }) => answerCode)).toEqual([
    'RS01',
    'RS01',
    'RS02',
    'RS01',
  ]);
  expect(request).toMatchObject({ warrantyName: ['Reddito Protetto'], an: { iban: 'IT1' }, updateStatus: 'OK' });
});

test('no request is built while required data is missing', () => {
  const known = records([accident]);
  expect(changeRequest(modify('H'), { ...known, needs: [] })).toBeUndefined();
  expect(changeRequest(modify('H'), { ...known, offer: {} })).toBeUndefined();
  expect(changeRequest(modify('H'), { ...known, policy: { dossierNumber: '7' } })).toBeUndefined();
});

test('the new premium leaves out ending coverages and counts an added one once, to the cent', () => {
  const all = [ending, home, accident];
  expect(premiumAfter(all, modify('H'))).toBe(1340);
  expect(premiumAfter(all, remove(accident))).toBe(740);
  const again: CoverageChange = { kind: 'new', item: item('DG06'), level: level('DG06', 'B'), questions: [] };
  expect(premiumAfter(all, again)).toBe(2090);
  const offerInText = JSON.parse(JSON.stringify(offer, (key, value) => (key === 'value' ? String(value) : value)));
  expect(coverageItem(offerInText, 'DG06')).toEqual(item('DG06'));
});
