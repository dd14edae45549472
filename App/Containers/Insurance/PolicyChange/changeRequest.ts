import type { Coverage, CoverageOffer, NeedsSection, OndevaDetails, ProductPricing } from '../../../Models/insurance';
import type { OndevaPolicy } from '../../../Models/products';
import { ondevaAgency, ondevaProduct } from '../../../Utils/insurance';
import { ondevaCodes } from '../../../Utils/ondeva';
import { questionsOf } from './coverageItems';
import type { CoverageItem, CoveragePriceOption, QuestionDN } from './coverageItems';
import { accepted, answered } from './questionnaire';
import type { QuestionItem } from './questionnaire';

/** What the customer wants of one coverage. */
export type Wish =
  | { kind: 'new'; item: CoverageItem; level: CoveragePriceOption; questions: QuestionItem[] }
  | { kind: 'modify'; item: CoverageItem; level: CoveragePriceOption; held: Coverage }
  | { kind: 'delete'; item: CoverageItem; held: Coverage };

/** What the bank has said of the policy and of what it offers. */
export interface PolicyRecords {
  policy: OndevaPolicy;
  details: OndevaDetails;
  offer: CoverageOffer;
  needs: NeedsSection[];
}

const { postSale, questionnaires } = ondevaCodes;

/** The line's requests say "DAN" for damage insurance. */
export const insuranceType = 'DAN';

const tariffParameters = [{ identification: ondevaCodes.level, valori: [{ tipo: ondevaCodes.text }] }];

/** A coverage as requests name it: at one level, whose price the bank knows. */
export const atLevel = ({ flagIncompatible: _, ...pricing }: ProductPricing, level: string) => ({
  ...pricing,
  awardsLevels: pricing.awardsLevels?.filter((one) => one.level === level) ?? [],
  tariffParameters,
});

export const pricingsOf = (offer: CoverageOffer): ProductPricing[] => offer.product?.[0]?.productPricing ?? [];

/** "Alto" is "H" to the bank. */
const levelOf = ({ price }: Coverage): string => (price === 'Alto' ? 'H' : price.charAt(0));

/** No other coverage stays. */
const isLastWarranty = (allCoverages: Coverage[], code: string): boolean =>
  allCoverages.every(({ coverage, endDate }) => coverage === code || endDate);

const events = {
  annulment: { typeEvent: { code: '20', description: 'Recesso' }, state: { code: '01', description: 'Dispositivo' } },
  cancellation: { typeEvent: { code: 'DS', description: 'Disdetta Cliente' }, state: { code: '05', description: '' } },
  change: { typeEvent: { code: 'VP', description: 'Variazione' }, state: { code: '01', description: 'Dispositivo' } },
  variation: {
    typeEvent: { code: 'VA', description: 'Variazione' },
    state: { code: '01', description: 'Dispositivo' },
  },
};

/** Who gives up the last coverage leaves the policy, in the way that is open to them. */
function eventOf({ kind, item }: Wish, { allCoverages, service }: OndevaDetails): keyof typeof events {
  if (kind === 'modify') return 'change';
  if (kind === 'new' || !isLastWarranty(allCoverages, item.coverageCode)) return 'variation';
  return service.option === 'Annulment'
    ? 'annulment'
    : service.option === 'Cancellation'
      ? 'cancellation'
      : 'variation';
}

/** The coverages that stay as they are. One that is about to end stays until then, also when it is taken again. */
function unchanged(wish: Wish, { details, offer }: PolicyRecords) {
  return details.allCoverages
    .filter(({ coverage }) => wish.kind === 'new' || coverage !== wish.item.coverageCode)
    .flatMap((held) =>
      pricingsOf(offer)
        .filter(({ codeWarranty }) => codeWarranty === held.coverage)
        .map((pricing) => ({
          ...atLevel(pricing, levelOf(held)),
          codeWarrantyFather: null,
          dateRateEffect: held.startDate || pricing.dateRateEffect,
          endDate: held.endDate || pricing.endDate,
        })),
    );
}

function markOf(wish: Wish): string {
  if (wish.kind === 'new') return '1';
  if (wish.kind === 'delete') return '2';
  return wish.level.priceCost > wish.held.priceCost ? '3' : '4';
}

function changed(wish: Wish, pricing: ProductPricing) {
  const start = (wish.kind === 'delete' && wish.held.startDate) || pricing.startDate;
  return {
    ...atLevel(pricing, wish.kind === 'delete' ? levelOf(wish.held) : wish.level.priceCode),
    codeWarrantyFather: markOf(wish),
    dateRateEffect: start || pricing.dateRateEffect,
  };
}

/** Whether the policy will protect from what the question is about. */
function isWanted({ warranty }: QuestionDN, { kind, item }: Wish, { allCoverages }: OndevaDetails): boolean {
  const isItem = warranty === item.coverageCode;
  const held = allCoverages.find(({ coverage }) => coverage === warranty);
  if (isItem && kind === 'delete') return false;
  return held ? !held.endDate : isItem;
}

/** What the customer needs is told by what they will be insured against. */
function needsOf(wish: Wish, details: OndevaDetails, [protection = [], rest = []]: QuestionDN[][]) {
  const typeQuestion = 'domandaRispostaSiNo';
  const answerTo = ({ firstAnswer }: QuestionDN, index: number) =>
    (wish.kind !== 'delete' && index === 0 && firstAnswer) || 'RS01';
  const data = ({ sectionId, code }: QuestionDN, answerCode: string) => ({
    sectionCode: sectionId,
    questionCode: code,
    answerCode,
    selectedAnswer: true,
  });
  const [first] = rest;
  return {
    questionnaireFirstSection: {
      listQuestions: first
        ? [{ typeQuestion, code: first.code, possibleAnswers: [{ code: answerTo(first, 0), description: 'Si' }] }]
        : [],
    },
    questionnaireCKUP: {
      codeQuestionnaire: questionnaires.checkUp.code,
      typeQuestionnaire: { code: questionnaires.checkUp.type },
      questionsWithoutAreaList: protection.map((question) => ({
        typeQuestion,
        code: question.code,
        possibleAnswers: [{ code: question.warranty, description: isWanted(question, wish, details) ? 'Si' : 'No' }],
      })),
    },
    questionnaireDN: {
      insuranceId: null,
      dealerCompany: ondevaAgency.identifier,
      insuranceType,
      demandsAndNeedsData: [
        ...protection.map((question) => data(question, isWanted(question, wish, details) ? 'RS01' : 'RS02')),
        ...rest.map((question, index) => data(question, answerTo(question, index))),
      ],
    },
  };
}

/** What the customer has answered now, with what they had answered before; undefined when an answer is missing. */
function adequacyOf(wish: Wish, { questionnaire }: OndevaDetails) {
  const onFile = questionnaire?.questionsWithoutAreaList ?? [];
  if (wish.kind !== 'new') {
    const questionsWithoutAreaList = onFile.map((question) =>
      'textQuestion' in question ? { ...question, textQuestion: '' } : question,
    );
    return questionnaire ? { ...questionnaire, questionsWithoutAreaList } : {};
  }
  const now = answered(wish.questions, 'Si');
  if (!questionnaire || !now) return undefined;
  const { codeQuestionnaire } = questionnaire;
  const isComparable = codeQuestionnaire?.endsWith(questionnaires.version.value);
  return {
    codeQuestionnaire,
    typeQuestionnaire: { code: questionnaires.adequacy },
    questionsWithoutAreaList: accepted(isComparable ? [...now, ...onFile] : now),
  };
}

const otpFields =
  'devicePrint httpAccept httpAcceptChars httpAcceptEncoding httpAcceptLanguage httpReferrer ipAddress userAgent pageId ' +
  'clientTransactionId causale insuranceNumber rivedoSdkData correlationID pin pinPosition onetimepwd envelopeNumber ' +
  'channel verifyFlag tokenId serialToken userId password';

/** The bank wants to find them, and reads none. */
const emptyOtp = {
  typeEvent: { code: '', description: '' },
  ...Object.fromEntries(otpFields.split(' ').map((name) => [name, ''])),
};

/** The bank knows the pack by the name that it is offered under. */
const soldAs = ({ coverageName }: CoverageItem) =>
  coverageName === 'Reddito protetto' ? 'Reddito Protetto' : coverageName;

/**
 * The policy as the bank is to hold it after the change: the request says again all that stays. Undefined when something
 * that it has to say isn't known; then nothing may be sent.
 */
export function changeRequest(wish: Wish, records: PolicyRecords) {
  const { policy, details, offer, needs } = records;
  const { coverageCode } = wish.item;
  const pricing = pricingsOf(offer).find(({ codeWarranty }) => codeWarranty === coverageCode);
  const sections = questionsOf(needs);
  const event = eventOf(wish, details);
  const isLeaving = event === 'annulment' || event === 'cancellation';
  const questionnaire = isLeaving ? null : adequacyOf(wish, details);
  if (!pricing || sections.length < 2 || questionnaire === undefined || !policy.referenceIban) return undefined;
  const { identifier, channel, underChannel, company } = details.agency ?? {};
  const { fove, tvei } = ondevaAgency;
  return {
    ...events[event],
    infoPolicy: details.infoPolicy,
    product: [
      {
        insuranceCode: offer.product?.[0]?.insuranceCode,
        insuranceType,
        productPricing: [...unchanged(wish, records), changed(wish, pricing)],
      },
    ],
    idProduct: ondevaProduct,
    agency: { fove, tvei, identifier, channel, underChannel, company },
    codGecature: {
      ...(isLeaving ? postSale[event] : postSale.variation),
      mediumType: postSale.mediumType,
      directionCode: postSale.directionCode,
    },
    questionnaire,
    ...needsOf(wish, details, sections),
    an: { iban: policy.referenceIban },
    intermediary: details.intermediary,
    otp: emptyOtp,
    updateStatus: policy.status,
    warrantyName: wish.kind === 'new' ? [soldAs(wish.item)] : [],
  };
}

export type ChangeRequest = NonNullable<ReturnType<typeof changeRequest>>;
