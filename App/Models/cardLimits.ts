/** Spending limits of a debit card, in cents. "pos" limits payments, "atm" limits cash withdrawals. */
export interface CardLimits {
  posdaily: number;
  posmonthly: number;
  atmdaily: number;
  atmmonthly: number;
}

/** Daily limits raised for a single day: the amounts in cents, and the day on which each applies. */
export interface CardRaise {
  grevoCashAdvance?: number | null;
  startDateAdvanceCashAmount?: number | string | null;
  grevoPurchase?: number | null;
  startDatePurchaseAmount?: number | string | null;
}

export interface InControlSetting {
  /** "N" while the card is paused. */
  account?: string | null;
  ecommerce?: string | null;
  geoControl?: string | null;
  gambling?: string | null;
  /** Only debit cards have limits. The bank may leave out some of them. */
  limit?: { [Name in keyof CardLimits]?: number | null } | null;
  grevo?: CardRaise | null;
}
