import type { Read } from '../../Services/reads';
import type { DetailRow } from '../Payments/PaymentRecap';

/**
 * A row for a code whose name is in a list from the bank. While the list is missing, the row must not look as if the
 * customer had no such data: it says if the list has failed to load, and loads it again.
 */
export function namedRow<List>(
  label: string,
  code: string | null | undefined,
  { data, failure, retry }: Read<List>,
  nameIn: (list: List) => string | null | undefined,
): DetailRow {
  if (!code) return [label, ''];
  if (data !== undefined) return [label, nameIn(data)];
  return failure ? [label, 'Non siamo riusciti a caricarla.', { text: 'Riprova', onPress: retry }] : [label, '…'];
}
