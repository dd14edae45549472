import type { IconName } from '../../../Components/ZynIcon';
import type { StateVariant } from '../../../Components/ZynStateDot';
import type { Brand } from './BrandSeal';

interface Labelled {
  label: string;
  /** What stands out on the card. */
  big?: boolean;
}

/** An amount: undefined while nobody knows it. */
interface Amount extends Labelled {
  cents: number | undefined;
  /** The bank is being asked. */
  isLoading?: boolean;
  /** The customer can hide it, at once on all cards that share the switch. */
  hiddenWith?: BalanceSwitch;
}

interface Words extends Labelled {
  text: string;
  /** Set smaller, so that an IBAN stays on one line. */
  long?: boolean;
  /** Screen readers have it from the card's `ending`. */
  silent?: boolean;
}

export type Fact = Amount | Words;

type BalanceSwitch = 'cards' | 'trivex';

export interface Dot {
  text?: string;
  variant?: StateVariant;
}

/** What stands on a product's card, from top to bottom. */
export interface Face {
  name: string;
  /** The last digits of its number, by which customers tell their cards and accounts apart. */
  ending?: string;
  icon?: IconName;
  /** Where it isn't that of the running edition. */
  brand?: Brand;
  /** The letter of a card's network: its picture takes the place of the icon. */
  circuit?: string;
  /** Facts side by side, row by row. */
  rows: Fact[][];
  /** Null while the bank is being asked. */
  state?: Dot | null;
  stateTitle?: string;
  /** What the link beside the state does. */
  change?: string;
  /** What the mark beside the first amount explains, and what the link under it does. */
  info?: string;
  link?: string;
  button?: string;
  /** A press opens nothing. */
  disabled?: boolean;
  /** Says that there is more behind the card. */
  arrow?: boolean;
  settings?: boolean;
  /** The card may still get a button: its place is kept free, so that nothing jumps. */
  awaitsButton?: boolean;
}

/** Amounts come as numbers or as text. Anything but whole cents is no amount that could be shown. */
export function toCents(amount: number | string | null | undefined): number | undefined {
  if (typeof amount === 'string') return /^-?\d+$/.test(amount) ? Number(amount) : undefined;
  return amount ?? undefined;
}

export const lastDigits = (number: string | null | undefined): string => (number ?? '').trim().slice(-4);
