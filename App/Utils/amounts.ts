/**
 * Most amounts in the app are in cents, and screens format them with `formatAmount`. The payment services use euros
 * with a decimal point: `centsOf` and `eurosOf` convert between the two.
 */

/** Adds thousands separators: "1234" becomes "1.234". */
export const groupThousands = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, '.');

/** Formats cents as "1.234,56", without a currency sign. A missing amount is "0,00". */
export function formatAmount(cents: number | string | null | undefined): string {
  const value = Number(cents) || 0;
  // Round the absolute value, because Math.round rounds negative halves up: Math.round(-0.5) is 0.
  const digits = String(Math.round(Math.abs(value))).padStart(3, '0');
  const sign = value < 0 && digits !== '000' ? '-' : '';
  return `${sign}${groupThousands(digits.slice(0, -2))},${digits.slice(-2)}`;
}

/** Formats cents as "1.234,56 €". */
export const formatEuros = (cents: number | string | null | undefined): string => `${formatAmount(cents)} €`;

/**
 * Keeps each amount and its currency sign on the same line. Only for texts on the screen: exported and copied amounts
 * have a normal space.
 */
export const keepAmountsWhole = (text: string): string => text.replaceAll(/(\d) (?=[€$£])/g, '$1\u00a0');

/**
 * Formats euros as "1.234,56", without a minus sign. Accepts a number, a service's "1234.56" or an Italian "1.234,56".
 * Returns any other text unchanged.
 */
export function formatMoney(euros: number | string): string {
  const value = Math.abs(Number(toServiceForm(String(euros))));
  if (Number.isNaN(value)) return String(euros);
  const [whole = '', decimals] = value.toFixed(2).split('.');
  return `${groupThousands(whole)},${decimals}`;
}

/** Converts "1.234,56" to "1234.56", the format of the bank's services. */
const toServiceForm = (text: string) => (text.includes(',') ? text.replaceAll('.', '').replace(',', '.') : text);

/**
 * Converts a service's amount, such as "1234.56" or "1234,56", to cents. Ignores further decimals. Null for a missing
 * amount.
 */
export function parseAmountTransaction(euros: number | string | null | undefined): number | null {
  if (!euros) return null;
  const [whole = '', decimals = ''] = toServiceForm(String(euros)).split('.');
  // Don't multiply by 100: floating-point numbers would give fractions of a cent.
  return Number(whole + decimals.slice(0, 2).padEnd(2, '0'));
}

/** Formats hundredths of a percentage point as "12,34%", or with `point` as "12.34%" for outside services. */
export function formatPercent(hundredths: number, point?: boolean): string;
export function formatPercent(hundredths: number | null | undefined, point?: boolean): string | null;
export function formatPercent(hundredths: number | null | undefined, point = false): string | null {
  if (hundredths == null) return null;
  const text = (hundredths / 100).toFixed(2);
  return `${point ? text : text.replace('.', ',')}%`;
}

const currencySigns: Record<string, string> = { EUR: ' €', USD: ' $', GBP: ' £' };

/** The currency sign to append to an amount, such as " €"; empty for an unknown currency. */
export const printValuta = (currency: string | null | undefined): string => currencySigns[currency ?? ''] ?? '';

/** Converts a service's euros to cents. Undefined for a missing amount and for a text that isn't a number. */
export function readCents(euros: number | string | null | undefined): number | undefined {
  const text = String(euros ?? '').trim();
  const cents = Math.round(Number(toServiceForm(text)) * 100);
  return text === '' || Number.isNaN(cents) ? undefined : cents;
}

/** Converts a service's euros to cents; 0 for a missing amount. */
export const centsOf = (euros: number | string | null | undefined): number => readCents(euros) || 0;

/** Converts cents to "1234.50", the format of the payment services. */
export const eurosOf = (cents: number): string => (cents / 100).toFixed(2);
