import { groupThousands } from './amounts';

type Amount = number | string | null | undefined;

/**
 * Euros as a number, 0 when there are none. In a text the point always stands between thousands: "12.50" is 1250. An
 * amount that a service sent as text must be made a number first.
 */
export const preparaAddendo = (value: Amount): number =>
  Number(typeof value === 'string' ? value.replaceAll('.', '').replace(',', '.') : value) || 0;

/** The sum of two amounts in euros, to the cent. */
export const somma = (a: Amount, b: Amount): number => Number((preparaAddendo(a) + preparaAddendo(b)).toFixed(2));

/**
 * Euros as "1.234,56", without currency sign. Further decimals are kept, so add with `somma` before: 0.1 + 0.2 has
 * seventeen. Here a lone point with at most two digits after it is a decimal point.
 */
export function formatForView(euros: Amount): string {
  const text = typeof euros === 'string' ? euros.replace('€', '') : euros;
  const value = preparaAddendo(typeof text === 'string' ? text.replace(/^([^.,]*)\.([^.,]{0,2})$/, '$1,$2') : text);
  const [whole = '', decimals = ''] = String(value).split('.');
  return `${groupThousands(whole)},${decimals.padEnd(2, '0')}`;
}
