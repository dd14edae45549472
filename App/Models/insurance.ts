import type { OndevaPolicy } from './products';

/** What the screens of the Ondeva line know while the customer looks at the policy and changes it. */
export interface OndevaService {
  /** Whether there is something to sell or something to change. */
  action?: 'PreSales' | 'PostSales';
  ondevaPolicy: OndevaPolicy | null;
  status?: 'UnsolvedPayments' | 'Variation' | 'ToBeCanceled' | null;
  option?: 'Annulment' | 'Cancellation' | null;
}

export interface CoverageAward {
  typeAward?: string | null;
  awardsList?: { awardName?: string | null; value?: number | null }[] | null;
}

interface CoverageLevel {
  /** "B", "M" or "H". */
  level?: string | null;
  levelAwardsList?: CoverageAward[] | null;
}

/**
 * One price of a coverage, as the bank lists them: a change of level gives a coverage two. Of a coverage on offer it names
 * the prices of all levels. What else stands there goes back to the bank as it came.
 */
export interface ProductPricing {
  codeWarranty?: string | null;
  /** In a request: what is to become of the coverage. */
  codeWarrantyFather?: string | null;
  awardsLevels?: CoverageLevel[] | null;
  dateRateEffect?: number | null;
  startDate?: number | null;
  endDate?: number | null;
  /** The customer can't have it. */
  flagIncompatible?: boolean | null;
}

interface PolicyAgency {
  identifier?: string;
  company?: string;
  channel?: string;
  underChannel?: string;
}

/** What the customer could have. */
export interface CoverageOffer {
  agency?: PolicyAgency | null;
  product?: { insuranceCode?: string | null; productPricing?: ProductPricing[] | null }[] | null;
}

/** What the bank has to ask before it may insure somebody. */
export interface NeedsSection {
  sectionId?: string | null;
  sectionPriority?: number | null;
  questionList?:
    | {
        questionId?: string | null;
        questionPriority?: number | null;
        questionDescription?: string | null;
        answerList?:
          | {
              answerId?: string | null;
              answerPriority?: number | null;
              answerDescription?: string | null;
              eligibleWarrantyList?: { warrantyCode?: string | null }[] | null;
            }[]
          | null;
      }[]
    | null;
}

export interface QuestionAnswer {
  code?: string | null;
  description?: string | null;
}

/** One question about whether the policy suits the customer. */
export interface PolicyQuestion {
  code?: string | null;
  typeQuestion?: string | null;
  textQuestion?: string | null;
  isObbligatoria?: boolean | null;
  possibleAnswers?: QuestionAnswer[] | null;
  /** The coverage that it is about. */
  warrantylist?: { codeWarranty?: string | null }[] | null;
}

export interface PolicyQuestionnaire {
  codeQuestionnaire?: string | null;
  typeQuestionnaire?: { code?: string | null } | null;
  questionsWithoutAreaList?: PolicyQuestion[] | null;
}

export interface ActivatedInsurance {
  code: string;
  /** "B", "M" or "H". */
  levelSelected: string;
  /** Euros a month. */
  priceSelected: number;
  /** What the coverage changes to. */
  levelSelectedNew: string | null;
  priceSelectedNew: number | null;
  startValidityDateTimestamp?: number | null;
  /** It starts only later. */
  startValidityDateCheck: boolean;
  endValidityDateTimestamp?: number | null;
  actualDescription: string;
  newDescription?: string;
}

/** A coverage of the customer's policy. One with an end is about to leave it. */
export interface Coverage {
  /** "DG01" to "DG06". */
  coverage: string;
  /** The level's name: "Base", "Medio", "Alto". */
  price: string;
  /** Euros a month. */
  priceCost: number;
  startDate?: number | null;
  endDate?: number | null;
  actualDescription: string;
  newDescription?: string;
}

/** A premium to pay. */
export interface PolicyTitle {
  state?: { code?: string | null } | null;
  attemptsNumber?: number | null;
  /** Euros. */
  amount?: number | null;
}

/** What the bank answers about the policy and its coverages. */
export interface CoversPage {
  agency?: PolicyAgency | null;
  product?: CoverageOffer['product'];
  /** What can be done with the policy now. */
  eventsPV?: { executable?: boolean | null; eventTypePV?: { code?: string | null } | null }[] | null;
  intermediary?: unknown;
  questionnaire?: PolicyQuestionnaire | null;
  identifier?: unknown;
  infoPolicy?: {
    insuranceNumber?: string | null;
    startStandbyDate?: number | null;
    endStandbyDate?: number | null;
  } | null;
  /** Why premiums are unpaid. */
  unresolvedReasonType?: string | null;
  paymentList?: { titleList?: PolicyTitle[] | null } | null;
}

/** The policy as its screens show it. Only unpaid premiums are left in the list of payments. */
export interface OndevaDetails extends CoversPage {
  allCoverages: Coverage[];
  /** What the active coverages cost together, in cents. */
  monthlyPriceValue: number;
  /** Where the screens that change the policy start from. */
  service: OndevaService;
}
