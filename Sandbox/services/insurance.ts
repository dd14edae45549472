/*
 * Serves the pages of a customer's insurance policy and carries out changes to it. `withPolicy`
 * hands most services the policy, which they read or change in place. A change is prepared by
 * `prepareOTP` and then executed, either by `checkInsuranceChange` for covers or by `updateIban`
 * for the paying account. A change of account needs `readIban` first, because that stores the IBAN
 * which `prepareOTP` then uses. Each completed change adds an entry to the policy's documents.
 */
import type { NeedsSection, PolicyQuestion, PolicyQuestionnaire, ProductPricing } from '../../App/Models/insurance';
import { getCoverageName } from '../../App/Utils/ondeva';
import { isIban, isZyneraAccount } from '../../App/Utils/validation';
import { data, error, html, json, OK } from '../answers';
import type { Bank, BankAnswer, Call, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { operation } from '../operations';
import { makePdf } from '../pdf';
import { changeCover, coversPage, endPolicy, extraFor, offerFor, policyOf } from '../policies';
import type { Policy } from '../policies';

const ONDEVA = '/digitalbank/OndevaMng/rest/ondeva/V1';

const noPolicy = () => error('ODV001', 'Polizza non trovata');

/**
 * Wraps a service so that it runs only for a customer with a policy; others get the error from
 * `noPolicy`. The wrapped function can therefore use the policy without checking it.
 */
const withPolicy =
  (answer: (policy: Policy, call: Call, bank: Bank, customer: Customer) => BankAnswer) =>
  (call: Call, bank: Bank, customer: Customer) => {
    const policy = policyOf(customer);
    return policy ? answer(policy, call, bank, customer) : noPolicy();
  };

/**
 * The position matters as well as the code: the first sections' questions are numbered from it, so
 * DG01 gives question DN11 and DG06 gives DN16.
 */
const codes = ['DG01', 'DG02', 'DG03', 'DG04', 'DG05', 'DG06'];

const yesOrNo = [
  { answerId: 'RS01', answerPriority: 1, answerDescription: 'Si' },
  { answerId: 'RS02', answerPriority: 2, answerDescription: 'No' },
];

/** The sections are in the wrong order on purpose: the app must sort them by `sectionPriority`. */
const needs: NeedsSection[] = [
  {
    sectionId: 'SZ02',
    sectionPriority: 2,
    questionList: [
      { questionId: 'DN20', questionPriority: 1, questionDescription: 'Risiedi in Italia?', answerList: yesOrNo },
    ],
  },
  {
    sectionId: 'SZ01',
    sectionPriority: 1,
    questionList: codes.map((code, index) => ({
      questionId: `DN1${index + 1}`,
      questionPriority: index + 1,
      questionDescription: `Vuoi proteggerti con ${getCoverageName(code)}?`,
      answerList: yesOrNo.map((answer) => ({ ...answer, eligibleWarrantyList: [{ warrantyCode: code }] })),
    })),
  },
];

/** `yes` is the last character of the code for the answer "Si". In `textQuestion`, "<" starts a new line. */
const question = (code: string, textQuestion: string, yes: string, warranty?: string): PolicyQuestion => ({
  code,
  textQuestion,
  typeQuestion: 'domandaRispostaSiNo',
  isObbligatoria: true,
  possibleAnswers: ['1', '2'].map((end) => ({ code: `${code}_${end}`, description: end === yes ? 'Si' : 'No' })),
  warrantylist: warranty ? [{ codeWarranty: warranty }] : [],
});

/**
 * The answer that means "Si" differs between questions: it ends in 1 for D1 but in 2 for D2, S1
 * and S3. The end of an answer's code therefore doesn't tell yes from no without this table.
 */
const questionnaire: PolicyQuestionnaire = {
  codeQuestionnaire: 'adeg_815_v3',
  typeQuestionnaire: { code: 'ADEGUATEZZA' },
  questionsWithoutAreaList: [
    question(
      'D1',
      'Confermi di non essere già assicurato con altre compagnie per gli stessi rischi?<Due polizze uguali non pagano due volte.',
      '1',
    ),
    question('D2', 'Hai letto che cosa include il pacchetto, e risponde a quello che ti serve?', '2'),
    question(
      'S1',
      'Dichiaro di non svolgere un lavoro o uno sport a rischio, come quelli in quota, con esplosivi o a motore.',
      '2',
      'DG01',
    ),
    question(
      'S3',
      'Dichiaro di lavorare, di essere in buona salute e di non aver fatto più di 30 giorni di assenza per malattia nell’ultimo anno.',
      '2',
      'DG03',
    ),
    {
      code: 'M1',
      typeQuestion: 'domandaRispostaMultipla',
      textQuestion: 'Che cosa vuoi proteggere?',
      possibleAnswers: ['1', '2', '3', '4', '5', '6'].map((end) => ({ code: `M1_${end}`, description: end })),
    },
  ],
};

/**
 * Returns the questions that the customer answered with "No". The first entry of `possibleAnswers`
 * is taken as the given answer, and its meaning is looked up in `questionnaire` by code, not read
 * from the request. D2_1 means "No" and is returned, while D1_1 means "Si" and isn't. Questions
 * without an answer or with an unknown code are left out, and so is M1, whose answers are
 * described by digits.
 */
const answeredNo = ({ questionsWithoutAreaList: asked }: PolicyQuestionnaire): PolicyQuestion[] =>
  (asked ?? []).filter(({ code, possibleAnswers }) => {
    const known = questionnaire.questionsWithoutAreaList?.find((one) => one.code === code);
    const given = known?.possibleAnswers?.find((answer) => answer.code === possibleAnswers?.[0]?.code);
    return given?.description === 'No';
  });

/**
 * Nothing is stored with this operation: the details of the change arrive with the request that
 * executes it, where `makeChange` checks them.
 */
const change = operation<undefined>('Variazione della polizza', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['F9011', 'Password errata'],
});

/**
 * Unlike `change`, this operation stores a value, the new IBAN, because the request that prepares
 * it doesn't contain one.
 */
const accountChange = operation<string>('Conto che paga la polizza', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['006FAF9014', 'Password errata'],
  // The comparison is exact, so spaces and capitals must be the same as in the IBAN that was
  // checked.
  isSame: (call, iban) => call.json<IbanChange>().referenceIban === iban,
});

interface IbanChange {
  referenceIban?: string;
  dossierNumber?: string;
}

interface PolicyChange {
  typeEvent: { code: string };
  /**
   * Lists the covers of the policy. `makeChange` takes the last entry of the first product as the
   * one to change.
   */
  product: { productPricing: ProductPricing[] }[];
  an: { iban: string };
}

/** The account that pays for the policy: any account at another bank, but at this bank only one of the customer's. */
const canPay = ({ accounts }: Customer, iban: string): boolean =>
  !isZyneraAccount(iban) || accounts.some((account) => account.iban === iban);

const CHECKED = Symbol('checked ibans');

/**
 * The IBAN that each customer has had checked last, by user name. The request that prepares a change of account doesn't
 * contain the new IBAN, so the phone signs this one.
 */
const checkedIbans = (bank: Bank) => bank.moduleState(CHECKED, () => new Map<string, string>());

/**
 * Applies one change to the policy. All checks come before the first assignment, so a refused
 * request leaves the policy as it was.
 */
function makeChange(
  customer: Customer,
  policy: Policy,
  { typeEvent, product, an }: PolicyChange,
  now: number,
): BankAnswer {
  const listed = product[0]?.productPricing ?? [];
  // With an empty list this is undefined, the three values below become empty strings, and the
  // request is refused as incomplete.
  const changed = listed.at(-1);
  const code = changed?.codeWarranty ?? '';
  const kind = changed?.codeWarrantyFather ?? '';
  const level = changed?.awardsLevels?.[0]?.level ?? '';
  // The request must list every active cover: the customer would lose a missing one.
  const isWhole = policy.covers.every(
    (cover) => (cover.until ?? Infinity) <= now || listed.some(({ codeWarranty }) => codeWarranty === cover.code),
  );
  // A level is required for every kind, even for kind 2, which doesn't pass it on to
  // `changeCover`.
  if (!isWhole || !['1', '2', '3', '4'].includes(kind) || !level) return error('ODV003', 'Variazione incompleta');
  if (kind === '1' && policy.unavailableCovers.includes(code)) return error('ODV004', 'Pacchetto non acquistabile');
  // An unchanged IBAN isn't checked again, so other changes to the policy don't depend on the
  // account that already pays for it.
  if (an.iban !== policy.iban && !canPay(customer, an.iban)) return error('G001', 'IBAN non valido');
  changeCover(policy, code, kind === '2' ? undefined : level, now);
  if (typeEvent.code === '20' || typeEvent.code === 'DS') endPolicy(policy, now);
  // The request contains the whole policy, including the account that pays for it.
  policy.iban = an.iban;
  policy.documents.push({ type: 'VAR', at: now });
  return data(OK);
}

/**
 * The ID contains the document's position in the policy's list, so the list may only grow at its
 * end: removing or reordering entries would make known IDs point to other documents. For the same
 * reason the document page builds the IDs before it reverses the list to show the latest first.
 */
const paperId = ({ dossierNumber }: Policy, index: number) => `${dossierNumber}-${index}`;

export const insurance: Module = {
  services: {
    // This service isn't wrapped in `withPolicy`, so `coversPage` must also accept a customer
    // without a policy.
    [`POST ${ONDEVA}/prepareActiveCoversPage`]: (_call, bank, customer) =>
      data({ ...OK, ...coversPage(policyOf(customer), bank.now()) }),

    [`POST ${ONDEVA}/checkInsuranceCompatibility`]: withPolicy((policy) => data(offerFor(policy))),

    [`POST ${ONDEVA}/getDemandAndNeeds`]: () => data({ getDemandsAndNeedsResponse: needs }),

    [`POST ${ONDEVA}/questionnaires`]: () => data({ questionnaire }),

    // An empty list in the answer means that no question was answered with "No".
    [`POST ${ONDEVA}/questionnaires/ADEGUAT`]: (call) => {
      const given = call.json<{ questionnaire: PolicyQuestionnaire }>().questionnaire;
      const listQuestionsKO = answeredNo(given).map(({ code }) => ({ codeQuestion: code }));
      return data({ evaluateQuestionnaire: { listQuestionsKO } });
    },

    [`POST ${ONDEVA}/getPricing`]: withPolicy((policy, call, bank) => {
      const [priced] = call.json<PolicyChange>().product[0]?.productPricing ?? [];
      const level = priced?.awardsLevels?.[0]?.level ?? '';
      const extra = extraFor(policy, priced?.codeWarranty ?? '', level, bank.now());
      // `extra` is 0 if the premium doesn't rise: the answer is then an empty list.
      return data({ rate: extra ? [{ typeAward: 'RATA_FIRMA', awardsList: [{ value: extra / 100 }] }] : [] });
    }),

    [`POST ${ONDEVA}/prepareOTP`]: withPolicy((policy, call, bank, customer) => {
      // The event type decides which operation is prepared and what the customer signs: the
      // checked IBAN for a change of account, the policy's number for other changes.
      const { insuranceNumber, changeEventType } = call.json<{ insuranceNumber: string; changeEventType: string }>();
      if (insuranceNumber !== policy.dossierNumber) return noPolicy();
      const iban = checkedIbans(bank).get(customer.username) ?? '';
      const correlationId =
        changeEventType === 'VARIAZIONEIBAN'
          ? accountChange.prepare(bank, customer, iban, { a: iban })
          : change.prepare(bank, customer, undefined, { a: insuranceNumber });
      return data({ correlationId });
    }),

    [`POST ${ONDEVA}/checkInsuranceChange`]: withPolicy((policy, call, bank, customer) =>
      change.execute(call, bank, customer, () => makeChange(customer, policy, call.json(), bank.now())),
    ),

    [`POST ${ONDEVA}/findIban`]: withPolicy(({ iban }) => data({ customerIbanData: [{ iban }] })),

    [`GET ${ONDEVA}/readIban`]: ({ query }, bank, customer) => {
      const iban = query.get('iban') ?? '';
      const plain = iban.replaceAll(' ', '').toUpperCase();
      // The checks use a copy without spaces and in capitals. The map and the answer keep the IBAN
      // as it was sent.
      if (!isIban(plain) || !canPay(customer, plain)) return error('G001', 'IBAN non valido');
      checkedIbans(bank).set(customer.username, iban);
      return data({ iban });
    },

    [`POST ${ONDEVA}/updateIban`]: withPolicy((policy, call, bank, customer) =>
      accountChange.execute(call, bank, customer, (iban) => {
        // The number must name the customer's own policy; otherwise neither the paying account nor
        // the documents change.
        if (call.json<IbanChange>().dossierNumber !== policy.dossierNumber) return noPolicy();
        policy.iban = iban;
        policy.documents.push({ type: 'VIB', at: bank.now() });
        return data(OK);
      }),
    ),

    [`POST ${ONDEVA}/preparePageDocuments`]: withPolicy((policy) =>
      data({
        docList: policy.documents
          .map(({ type, at }, index) => ({
            documentType: type,
            insertionDate: at,
            documentIdentifier_enc: encipher(paperId(policy, index)),
          }))
          .reverse(),
      }),
    ),

    'GET /digitalbank/DocumentManagementMng/rest/documentManagement/V1/documents/*': (
      { rest: [id = ''] },
      _bank,
      customer,
    ) => {
      const policy = policyOf(customer);
      // The ID from the path is deciphered and compared with the ID built for each position.
      const paper = policy?.documents.find((_, index) => paperId(policy, index) === decipher(id));
      if (!policy || !paper) return html(404, 'Documento non trovato');
      // The PDF shows the policy's present covers, whichever of its documents was requested.
      const lines = policy.covers.map(({ code, level, price }) => `${getCoverageName(code)} ${level} ${price} EUR`);
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf(`Polizza ${policy.dossierNumber}`, lines),
      };
    },

    // This service answers with plain JSON, without the usual `data` and `errors` fields.
    'POST /b2c/insurance/customers/requestRecessAdNutum': (call, _bank, { insurances }) => {
      const { procedureCode } = call.json<{ procedureCode?: string }>();
      // The flag is part of the search, and a withdrawal clears it below. A second request for the
      // same policy therefore finds nothing and gets the error.
      const left = insurances.find((one) => one.procedureCode === procedureCode && one.recessAdNutumAvailable);
      if (!left) return error('ASS001', 'Recesso non disponibile');
      Object.assign(left, { policyState: 'in recesso', recessAdNutumAvailable: false });
      return json({});
    },
  },
};
