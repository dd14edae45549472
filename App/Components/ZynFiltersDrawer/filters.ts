import type { Period } from '../../Utils/periods';

/**
 * The type of movement. For accounts "e" is money in and "u" money out, for cards and credit lines "e" is uses and "u"
 * refunds. "eu" is both.
 */
export type Typology = 'eu' | 'e' | 'u';

export const typologyLabels = {
  accounts: { eu: 'Entrate e uscite', e: 'Solo entrate', u: 'Solo uscite' },
  cards: { eu: 'Utilizzi e rimborsi', e: 'Solo utilizzi', u: 'Solo rimborsi' },
};

/** The customer's filters for a list. A missing field doesn't filter. */
export interface ListFilters extends Period {
  typology?: Typology;
  /** `minAmount` and `maxAmount` are in cents. */
  minAmount?: number | null;
  maxAmount?: number | null;
  /** Part of a company's name. */
  azienda?: string;
  operator?: string;
  /** The entries that the customer has unticked, by the title of their checkbox group. */
  unticked?: Record<string, string[]>;
}

export const inRange = ({ minAmount, maxAmount }: ListFilters, cents: number): boolean =>
  (minAmount == null || cents >= minAmount) && (maxAmount == null || cents <= maxAmount);
