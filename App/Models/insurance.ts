import type { OndevaPolicy } from './products';

/** The state that the screens of an Ondeva policy share while the customer views or changes the policy. */
export interface OndevaService {
  /**
   * "PreSales" if the customer has no running policy and can buy one, "PostSales" if there is a running policy.
   * Undefined for a policy with an unknown status.
   */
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
  /** The level of a coverage: "B" (low), "M" (medium) or "H" (high). */
  level?: string | null;
  levelAwardsList?: CoverageAward[] | null;
}

/**
 * A coverage with its price. A coverage whose level is about to change has two such records, one for each level. For a
 * coverage on offer, `awardsLevels` lists the prices of all levels. The bank sends more fields than this type has:
 * requests must return them unchanged.
 */
export interface ProductPricing {
  codeWarranty?: string | null;
  /**
   * Only in requests that change the policy: "1" adds the coverage, "2" removes it, "3" raises its level, "4" lowers
   * it. Null: no change.
   */
  codeWarrantyFather?: string | null;
  awardsLevels?: CoverageLevel[] | null;
  dateRateEffect?: number | null;
  startDate?: number | null;
  endDate?: number | null;
  flagIncompatible?: boolean | null;
}

interface PolicyAgency {
  identifier?: string;
  company?: string;
  channel?: string;
  underChannel?: string;
}

export interface CoverageOffer {
  agency?: PolicyAgency | null;
  product?: { insuranceCode?: string | null; productPricing?: ProductPricing[] | null }[] | null;
}

/** Questions about the customer's needs, which the bank must ask before it may sell insurance. */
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

export interface PolicyQuestion {
  code?: string | null;
  typeQuestion?: string | null;
  textQuestion?: string | null;
  isObbligatoria?: boolean | null;
  possibleAnswers?: QuestionAnswer[] | null;
  /** The coverage that the question is about; empty for a general question. */
  warrantylist?: { codeWarranty?: string | null }[] | null;
}

export interface PolicyQuestionnaire {
  codeQuestionnaire?: string | null;
  typeQuestionnaire?: { code?: string | null } | null;
  questionsWithoutAreaList?: PolicyQuestion[] | null;
}

export interface ActivatedInsurance {
  code: string;
  /** The level of the coverage: "B" (low), "M" (medium) or "H" (high). */
  levelSelected: string;
  /** The coverage's price in euros a month. */
  priceSelected: number;
  /** The level and price after a change that the customer has already ordered; null without such a change. */
  levelSelectedNew: string | null;
  priceSelectedNew: number | null;
  startValidityDateTimestamp?: number | null;
  /** The coverage, or its new level, starts in the future. */
  startValidityDateCheck: boolean;
  endValidityDateTimestamp?: number | null;
  actualDescription: string;
  newDescription?: string;
}

/** A coverage of the customer's policy. If `endDate` is set, the coverage ends on that day. */
export interface Coverage {
  /** The coverage's code, "DG01" to "DG06". */
  coverage: string;
  /** The name of the level, not a price: "Base", "Medio" or "Alto". */
  price: string;
  /** The coverage's price in euros a month. */
  priceCost: number;
  startDate?: number | null;
  endDate?: number | null;
  actualDescription: string;
  newDescription?: string;
}

/** An insurance premium that is due. */
export interface PolicyTitle {
  state?: { code?: string | null } | null;
  attemptsNumber?: number | null;
  /** The premium in euros. */
  amount?: number | null;
}

export interface CoversPage {
  agency?: PolicyAgency | null;
  product?: CoverageOffer['product'];
  /** The operations that the bank allows on the policy now. Codes: "VP" change, "20" annulment, "DS" cancellation. */
  eventsPV?: { executable?: boolean | null; eventTypePV?: { code?: string | null } | null }[] | null;
  intermediary?: unknown;
  questionnaire?: PolicyQuestionnaire | null;
  identifier?: unknown;
  infoPolicy?: {
    insuranceNumber?: string | null;
    startStandbyDate?: number | null;
    endStandbyDate?: number | null;
  } | null;
  /** The bank's code for why premiums are unpaid, such as "IBAN_ERRATO". */
  unresolvedReasonType?: string | null;
  paymentList?: { titleList?: PolicyTitle[] | null } | null;
}

/** The policy, prepared for the screens. `paymentList` holds only unpaid premiums. */
export interface OndevaDetails extends CoversPage {
  allCoverages: Coverage[];
  /** The total monthly price of the policy's active coverages, in cents. */
  monthlyPriceValue: number;
  service: OndevaService;
}
