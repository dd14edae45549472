type Fee = 'BONIFICO_OUT_SEPA' | 'BONIFICO_OUT_SEPA_PRIORITARI' | 'COMMISSIONE_BONIFICO_ISTANTANEO';

interface Band {
  name: Fee;
  /** The fee applies to amounts between these limits, in cents. The limits themselves are excluded. */
  minAmount: number;
  maxAmount: number;
  cents: number;
}

/** The bank refuses payments of this amount or more, in cents, because there is no fee for them. */
export const MAX_AMOUNT = 100_000_000;

export const bands: Band[] = [
  { name: 'BONIFICO_OUT_SEPA', minAmount: 0, maxAmount: MAX_AMOUNT, cents: 0 },
  { name: 'BONIFICO_OUT_SEPA_PRIORITARI', minAmount: 0, maxAmount: MAX_AMOUNT, cents: 600 },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 0, maxAmount: 100_000, cents: 100 },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 99_999, maxAmount: MAX_AMOUNT, cents: 200 },
];

export const feeFor = (fee: Fee, cents: number): number =>
  bands.find(({ name, minAmount, maxAmount }) => name === fee && cents > minAmount && cents < maxAmount)?.cents ?? 0;
