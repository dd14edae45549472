import type { ProductPageParams } from './productPages';

/** The list of repayments leads to what can be changed about them, and has a name of its own for the card's expiry. */
export interface RepaymentParams extends ProductPageParams {
  scadenza?: string | number | null;
}
