import { formatAmount } from './amounts';

/** An amount as it is being typed: digits, at most one "," and at most two digits after it. */
export function formatValue(text: string | undefined): string {
  if (!text) return '';
  const [whole = '', decimals] = withOneSeparator(text.replace(/[^\d.,]/g, '')).split(',');
  const euros = whole.slice(0, 11) || '0';
  return decimals === undefined ? euros : `${euros},${decimals.slice(0, 2)}`;
}

/** A typed "." has become "," by the next key: only a pasted text can be "1.000". */
const grouped = /^[1-9]\d{0,2}(\.\d{3})+$/;

/** A typed "." means the decimals; pasted texts also bring "." or "," between thousands. */
function withOneSeparator(text: string): string {
  const thousands = grouped.test(text) || /\..*,|\..*\./.test(text) ? '.' : /,\d{3}[.,]/.test(text) ? ',' : '';
  return (thousands ? text.replaceAll(thousands, '') : text).replace('.', ',');
}

/** The cents of a typed amount; null when nothing is typed. */
export function valueToNumberCents(text: string | undefined, wholeEuros = false): number | null {
  if (!text) return null;
  const [whole, decimals] = text.replace('€', '').split(',');
  return Math.round(Number(`${whole || '0'}.${(!wholeEuros && decimals) || '00'}`) * 100);
}

export const centsToValue = (cents: number): string => (cents / 100).toFixed(2).replace('.', ',');

/** An Italian amount text as a starting value: here a "." only ever stands between thousands. */
export function presetValue(text: string | undefined): string {
  const euros = text ? Number(text.replace(/[.€\s]/g, '').replace(',', '.')) : NaN;
  return Number.isNaN(euros) ? '' : centsToValue(Math.round(euros * 100));
}

export interface AmountLimits {
  required?: boolean;
  /** Nothing will do as well. */
  optional?: boolean;
  pattern?: RegExp;
  minValue?: number | null;
  minMessage?: string;
  maxValue?: number | null;
  maxMessage?: string;
  availableBalance?: number | null;
  availableBalanceExceedMessage?: string;
}

/** Why an amount can't be accepted; an empty text where the field's look says enough. */
export function amountProblem(value: string, cents: number | null, limits: AmountLimits): string | undefined {
  const { minValue, maxValue, availableBalance } = limits;
  if (cents === null) {
    if (limits.optional) return undefined;
    return limits.required ? '' : 'Inserisci un importo valido';
  }
  if (limits.pattern && !limits.pattern.test(value)) return '';
  if (minValue != null && cents < minValue) {
    // Everybody knows that nothing can't be paid.
    if (minValue <= 1 && !limits.minMessage) return '';
    return limits.minMessage || `L'importo minimo consentito è ${formatAmount(Math.ceil(minValue))} €`;
  }
  if (availableBalance != null && cents > availableBalance) {
    return limits.availableBalanceExceedMessage || 'Importo superiore al saldo';
  }
  if (maxValue != null && cents > maxValue) {
    return limits.maxMessage || `L'importo massimo consentito è ${formatAmount(maxValue)} €`;
  }
  return undefined;
}
