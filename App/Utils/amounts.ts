/**
 * Amounts inside the app are whole cents. The screens show them through `formatAmount`; the bank's services want euros
 * with a decimal point.
 */

/** Euros as "1.234": a point before every three digits from the right. */
export const groupThousands = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, '.');

/** Cents as "1.234,56", without currency sign. Nothing and zero are "0,00". */
export function formatAmount(cents: number | string | null | undefined): string {
  const value = Number(cents) || 0;
  // On the magnitude, so that halves go away from zero: Math.round(-0.5) is 0.
  const digits = String(Math.round(Math.abs(value))).padStart(3, '0');
  const sign = value < 0 && digits !== '000' ? '-' : '';
  return `${sign}${groupThousands(digits.slice(0, -2))},${digits.slice(-2)}`;
}

/** Cents as "1.234,56 €". */
export const formatEuros = (cents: number | string | null | undefined): string => `${formatAmount(cents)} €`;

/**
 * Euros as "1.234,56", without their sign. In a number and in a service's text the point is the decimal point; a text
 * with a comma is an Italian one. What can't be read comes back as it is.
 */
export function formatMoney(euros: number | string): string {
  const value = Math.abs(Number(toServiceForm(String(euros))));
  if (Number.isNaN(value)) return String(euros);
  const [whole = '', decimals] = value.toFixed(2).split('.');
  return `${groupThousands(whole)},${decimals}`;
}

/** "1.234,56" to "1234.56". Without a comma the text has that form already. */
const toServiceForm = (text: string) => (text.includes(',') ? text.replaceAll('.', '').replace(',', '.') : text);

/** The cents of a service's amount text, such as "1234.56"; more than two decimals are cut. Null without a text. */
export function parseAmountTransaction(text: string | null | undefined): number | null {
  if (!text) return null;
  const [whole = '', decimals = ''] = text.split('.');
  // Joined as text: 1234.56 * 100 is not a whole number.
  return Number(whole + decimals.slice(0, 2).padEnd(2, '0'));
}

/** Hundredths of a percentage point as "12,34%", or "12.34%" for outside services that want a point. */
export function formatPercent(hundredths: number, point?: boolean): string;
export function formatPercent(hundredths: number | null | undefined, point?: boolean): string | null;
export function formatPercent(hundredths: number | null | undefined, point = false): string | null {
  if (hundredths == null) return null;
  const text = (hundredths / 100).toFixed(2);
  return `${point ? text : text.replace('.', ',')}%`;
}

const signs: Record<string, string> = { EUR: ' €', USD: ' $', GBP: ' £' };

/** What follows an amount in that currency. */
export const printValuta = (currency: string | null | undefined): string => signs[currency ?? ''] ?? '';

/** The cents of a service's euros; 0 without an amount. 1.15 times 100 is no whole number. */
export const centsOf = (euros: number | string | null | undefined): number =>
  Math.round(Number(toServiceForm(String(euros ?? 0))) * 100) || 0;

/** Cents as the text that services of payments want: "1234.50". */
export const eurosOf = (cents: number): string => (cents / 100).toFixed(2);
