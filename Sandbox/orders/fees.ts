/** What an account pays for its transfers. */

type Fee = 'BONIFICO_OUT_SEPA' | 'BONIFICO_OUT_SEPA_PRIORITARI' | 'COMMISSIONE_BONIFICO_ISTANTANEO';

interface Band {
  name: Fee;
  /** In cents; an amount on a bound belongs to neither band. */
  minAmount: number;
  maxAmount: number;
  cents: number;
}

/** In cents. Nothing is paid from here on: the tariff has no price for it. */
export const MAX_AMOUNT = 100_000_000;

export const bands: Band[] = [
  { name: 'BONIFICO_OUT_SEPA', minAmount: 0, maxAmount: MAX_AMOUNT, cents: 0 },
  { name: 'BONIFICO_OUT_SEPA_PRIORITARI', minAmount: 0, maxAmount: MAX_AMOUNT, cents: 600 },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 0, maxAmount: 100_000, cents: 100 },
  { name: 'COMMISSIONE_BONIFICO_ISTANTANEO', minAmount: 99_999, maxAmount: MAX_AMOUNT, cents: 200 },
];

export const feeFor = (fee: Fee, cents: number): number =>
  bands.find(({ name, minAmount, maxAmount }) => name === fee && cents > minAmount && cents < maxAmount)?.cents ?? 0;
