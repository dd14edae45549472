import type { Period } from '../../Utils/periods';

/** "e" and "u" are money in and out for accounts, uses and refunds for cards and lines; "eu" is both. */
export type Typology = 'eu' | 'e' | 'u';

/** How customers read it. */
export const typologyLabels = {
  accounts: { eu: 'Entrate e uscite', e: 'Solo entrate', u: 'Solo uscite' },
  cards: { eu: 'Utilizzi e rimborsi', e: 'Solo utilizzi', u: 'Solo rimborsi' },
};

/** What a customer narrows a list down to. What is missing sets no limit. */
export interface ListFilters extends Period {
  typology?: Typology;
  /** Cents. */
  minAmount?: number | null;
  maxAmount?: number | null;
  /** Part of a company's name. */
  azienda?: string;
  /** A phone operator's name. */
  operator?: string;
  /** What the customer has unticked, by the titles of the groups. */
  unticked?: Record<string, string[]>;
}

export const inRange = ({ minAmount, maxAmount }: ListFilters, cents: number): boolean =>
  (minAmount == null || cents >= minAmount) && (maxAmount == null || cents <= maxAmount);
