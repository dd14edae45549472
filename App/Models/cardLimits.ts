/** What may be spent with a debit card, in cents: by "pos" payments are meant, by "atm" withdrawals. */
export interface CardLimits {
  posdaily: number;
  posmonthly: number;
  atmdaily: number;
  atmmonthly: number;
}

/** More than the daily limit, for one day: cents, and a moment of that day. */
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
  /** Debit cards only. */
  limit?: CardLimits | null;
  grevo?: CardRaise | null;
}
