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
