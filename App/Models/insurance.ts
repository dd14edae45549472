import type { OndevaPolicy } from './products';

/** What the screens of the Ondeva line know while the customer looks at the policy and changes it. */
export interface OndevaService {
  /** Whether there is something to sell or something to change. */
  action?: 'PreSales' | 'PostSales';
  ondevaPolicy: OndevaPolicy | null;
  status?: 'UnsolvedPayments' | 'Variation' | 'ToBeCanceled' | null;
  option?: 'Annulment' | 'Cancellation' | null;
}

/** One price of a coverage, as the bank lists them: a change of level gives a coverage two. */
export interface ProductPricing {
  codeWarranty?: string | null;
  awardsLevels?:
    | {
        level?: string | null;
        levelAwardsList?: { awardsList?: { value?: number | null }[] | null }[] | null;
      }[]
    | null;
  dateRateEffect?: number | null;
  endDate?: number | null;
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
  agency?: { identifier?: string; company?: string; channel?: string; underChannel?: string } | null;
  product?: { insuranceCode?: string | null; productPricing?: ProductPricing[] | null }[] | null;
  /** What can be done with the policy now. */
  eventsPV?: { executable?: boolean | null; eventTypePV?: { code?: string | null } | null }[] | null;
  intermediary?: unknown;
  questionnaire?: { codeQuestionnaire?: string | null; questionsWithoutAreaList?: unknown[] | null } | null;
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
