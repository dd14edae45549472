import type { IconName } from '../../../Components/ZynIcon';
import type { StateVariant } from '../../../Components/ZynStateDot';
import type { Brand } from './BrandSeal';

interface Labelled {
  label: string;
  big?: boolean;
}

/** An amount in cents, or undefined if the amount isn't known. */
interface AmountFact extends Labelled {
  cents: number | undefined;
  isLoading?: boolean;
  /** The customer can hide this amount. One switch hides the amounts on all cards with the same value. */
  hiddenWith?: BalanceSwitch;
}

interface TextFact extends Labelled {
  text: string;
  /** Shown in smaller type, so that an IBAN fits on one line. */
  long?: boolean;
  /** Screen readers skip this text, because they already read the card's `ending`. */
  silent?: boolean;
}

export type Fact = AmountFact | TextFact;

type BalanceSwitch = 'cards' | 'trivex';

export interface Dot {
  text?: string;
  variant?: StateVariant;
}

export interface Face {
  name: string;
  /** The last digits of the card or account number. Screen readers say them to identify the product. */
  ending?: string;
  icon?: IconName;
  /** The brand of the watermark, if it isn't that of the running edition. */
  brand?: Brand;
  /** The letter of a card's payment network, such as "M". The network's logo replaces the icon. */
  circuit?: string;
  /** Each inner array is one row, whose facts are shown side by side. */
  rows: Fact[][];
  /** The product's state. Null while the state is loading. */
  state?: Dot | null;
  stateTitle?: string;
  /** The text of the link next to the state. */
  change?: string;
  /** `info` is the label of the icon in the first row, `link` the text of the link in the second row. */
  info?: string;
  link?: string;
  button?: string;
  disabled?: boolean;
  arrow?: boolean;
  settings?: boolean;
  /** The card may get a button once more data has loaded. Keeps room for the button, so that the page doesn't jump. */
  awaitsButton?: boolean;
}

/** Reads an amount in cents that the bank sends as number or text. Undefined for text that isn't whole cents. */
export function toCents(amount: number | string | null | undefined): number | undefined {
  if (typeof amount === 'string') return /^-?\d+$/.test(amount) ? Number(amount) : undefined;
  return amount ?? undefined;
}

export const lastDigits = (number: string | null | undefined): string => (number ?? '').trim().slice(-4);
