import type { ProductPageParams } from './productPages';

/** Parameters of the screens that the list of repayments opens. That list calls a card's expiry date `scadenza`. */
export interface RepaymentParams extends ProductPageParams {
  scadenza?: string | number | null;
}
