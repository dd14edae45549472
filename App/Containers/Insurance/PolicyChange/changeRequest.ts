import type { Coverage, CoverageOffer, NeedsSection, OndevaDetails, ProductPricing } from '../../../Models/insurance';
import type { OndevaPolicy } from '../../../Models/products';
import { ondevaAgency, ondevaProduct } from '../../../Utils/insurance';
import { ondevaCodes } from '../../../Utils/ondeva';
import { questionsOf } from './coverageItems';
import type { CoverageItem, CoveragePriceOption, QuestionDN } from './coverageItems';
import { accepted, answered } from './questionnaire';
import type { QuestionItem } from './questionnaire';

export type CoverageChange =
  | { kind: 'new'; item: CoverageItem; level: CoveragePriceOption; questions: QuestionItem[] }
  | { kind: 'modify'; item: CoverageItem; level: CoveragePriceOption; held: Coverage }
  | { kind: 'delete'; item: CoverageItem; held: Coverage };

/** The bank's records of the policy and of its offer. A change request is built from all of them. */
export interface PolicyRecords {
  policy: OndevaPolicy;
  details: OndevaDetails;
  offer: CoverageOffer;
  needs: NeedsSection[];
}

const { postSale, questionnaires } = ondevaCodes;

/** "DAN" stands for damage insurance. */
export const insuranceType = 'DAN';

const tariffParameters = [{ identification: ondevaCodes.level, valori: [{ tipo: ondevaCodes.text }] }];

/** Reduces the bank's offer for a coverage to a single level, which is the form that requests need. */
export const atLevel = ({ flagIncompatible: _, ...pricing }: ProductPricing, level: string) => ({
  ...pricing,
  awardsLevels: pricing.awardsLevels?.filter((one) => one.level === level) ?? [],
  tariffParameters,
});

export const pricingsOf = (offer: CoverageOffer): ProductPricing[] => offer.product?.[0]?.productPricing ?? [];

/** The bank's code for "Alto" is "H"; the other levels are coded by their first letter. */
const levelOf = ({ price }: Coverage): string => (price === 'Alto' ? 'H' : price.charAt(0));

/** True if all coverages except the one with this code have an end date. */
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

/**
 * Removing the last coverage ends the policy, by annulment or by cancellation, whichever the bank allows. If it allows
 * neither, the removal is sent like that of any other coverage.
 */
function eventOf({ kind, item }: CoverageChange, { allCoverages, service }: OndevaDetails): keyof typeof events {
  if (kind === 'modify') return 'change';
  if (kind === 'new' || !isLastWarranty(allCoverages, item.coverageCode)) return 'variation';
  return service.option === 'Annulment'
    ? 'annulment'
    : service.option === 'Cancellation'
      ? 'cancellation'
      : 'variation';
}

/**
 * The coverages that the change leaves alone. A coverage that is about to end stays in the policy until its end date,
 * even if the customer adds it again.
 */
function unchanged(coverageChange: CoverageChange, { details, offer }: PolicyRecords) {
  return details.allCoverages
    .filter(({ coverage }) => coverageChange.kind === 'new' || coverage !== coverageChange.item.coverageCode)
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

function changeCodeOf(coverageChange: CoverageChange): string {
  if (coverageChange.kind === 'new') return '1';
  if (coverageChange.kind === 'delete') return '2';
  return coverageChange.level.priceCost > coverageChange.held.priceCost ? '3' : '4';
}

function changed(coverageChange: CoverageChange, pricing: ProductPricing) {
  const start = (coverageChange.kind === 'delete' && coverageChange.held.startDate) || pricing.startDate;
  return {
    ...atLevel(
      pricing,
      coverageChange.kind === 'delete' ? levelOf(coverageChange.held) : coverageChange.level.priceCode,
    ),
    codeWarrantyFather: changeCodeOf(coverageChange),
    dateRateEffect: start || pricing.dateRateEffect,
  };
}

/**
 * Whether the changed policy will include the coverage that the question is about. A coverage that is about to end
 * counts as not included, even if the customer adds it again.
 */
function willBeCovered(
  { warranty }: QuestionDN,
  { kind, item }: CoverageChange,
  { allCoverages }: OndevaDetails,
): boolean {
  const isItem = warranty === item.coverageCode;
  const held = allCoverages.find(({ coverage }) => coverage === warranty);
  if (isItem && kind === 'delete') return false;
  return held ? !held.endDate : isItem;
}

/**
 * The answers about the customer's insurance needs. The customer isn't asked: questions about a coverage are answered
 * from the changed policy (`protection`), all others with yes (`rest`).
 */
function needsOf(coverageChange: CoverageChange, details: OndevaDetails, [protection = [], rest = []]: QuestionDN[][]) {
  const typeQuestion = 'domandaRispostaSiNo';
  const answerTo = ({ firstAnswer }: QuestionDN, index: number) =>
    (coverageChange.kind !== 'delete' && index === 0 && firstAnswer) || 'RS01';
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
        possibleAnswers: [
          { code: question.warranty, description: willBeCovered(question, coverageChange, details) ? 'Si' : 'No' },
        ],
      })),
    },
    questionnaireDN: {
      insuranceId: null,
      dealerCompany: ondevaAgency.identifier,
      insuranceType,
      demandsAndNeedsData: [
        ...protection.map((question) =>
          data(question, willBeCovered(question, coverageChange, details) ? 'RS01' : 'RS02'),
        ),
        ...rest.map((question, index) => data(question, answerTo(question, index))),
      ],
    },
  };
}

/**
 * The answers that show whether the coverages suit the customer. A new coverage adds "Si" to each of its questions (a
 * "No" has already ended the purchase), and keeps the answers on file only if they are from the same questionnaire
 * version. Undefined if the new answers can't be built.
 */
function adequacyOf(coverageChange: CoverageChange, { questionnaire }: OndevaDetails) {
  const earlierAnswers = questionnaire?.questionsWithoutAreaList ?? [];
  if (coverageChange.kind !== 'new') {
    const questionsWithoutAreaList = earlierAnswers.map((question) =>
      'textQuestion' in question ? { ...question, textQuestion: '' } : question,
    );
    return questionnaire ? { ...questionnaire, questionsWithoutAreaList } : {};
  }
  const newAnswers = answered(coverageChange.questions, 'Si');
  if (!questionnaire || !newAnswers) return undefined;
  const { codeQuestionnaire } = questionnaire;
  const isComparable = codeQuestionnaire?.endsWith(questionnaires.version.value);
  return {
    codeQuestionnaire,
    typeQuestionnaire: { code: questionnaires.adequacy },
    questionsWithoutAreaList: accepted(isComparable ? [...newAnswers, ...earlierAnswers] : newAnswers),
  };
}

const otpFields =
  'devicePrint httpAccept httpAcceptChars httpAcceptEncoding httpAcceptLanguage httpReferrer ipAddress userAgent pageId ' +
  'clientTransactionId causale insuranceNumber rivedoSdkData correlationID pin pinPosition onetimepwd envelopeNumber ' +
  'channel verifyFlag tokenId serialToken userId password';

/** A request to change the policy must have all these fields, but the bank ignores their values. */
const emptyOtp = {
  typeEvent: { code: '', description: '' },
  ...Object.fromEntries(otpFields.split(' ').map((name) => [name, ''])),
};

const offeredName = ({ coverageName }: CoverageItem) =>
  coverageName === 'Reddito protetto' ? 'Reddito Protetto' : coverageName;

/**
 * The request describes the whole policy after the change, with its unchanged coverages, too. Undefined when required
 * data is missing; the caller must not send anything then.
 */
export function changeRequest(coverageChange: CoverageChange, records: PolicyRecords) {
  const { policy, details, offer, needs } = records;
  const { coverageCode } = coverageChange.item;
  const pricing = pricingsOf(offer).find(({ codeWarranty }) => codeWarranty === coverageCode);
  const sections = questionsOf(needs);
  const event = eventOf(coverageChange, details);
  const isLeaving = event === 'annulment' || event === 'cancellation';
  const questionnaire = isLeaving ? null : adequacyOf(coverageChange, details);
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
        productPricing: [...unchanged(coverageChange, records), changed(coverageChange, pricing)],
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
    ...needsOf(coverageChange, details, sections),
    an: { iban: policy.referenceIban },
    intermediary: details.intermediary,
    otp: emptyOtp,
    updateStatus: policy.status,
    warrantyName: coverageChange.kind === 'new' ? [offeredName(coverageChange.item)] : [],
  };
}

export type ChangeRequest = NonNullable<ReturnType<typeof changeRequest>>;
