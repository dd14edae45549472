import type { Read } from '../../Services/reads';
import type { DetailRow } from '../Payments/PaymentRecap';

/**
 * A row for a code whose name is in a list from the bank. Without the list, the row must not look as if the customer had
 * no such data: it shows "…" while the list loads, and offers a retry if that fails.
 */
export function namedRow<List>(
  label: string,
  code: string | null | undefined,
  { data, failure, retry }: Read<List>,
  nameIn: (list: List) => string | null | undefined,
): DetailRow {
  if (!code) return [label, ''];
  if (data !== undefined) return [label, nameIn(data)];
  return failure
    ? [label, 'Non siamo riusciti a caricare il dato.', { text: 'Riprova', onPress: retry }]
    : [label, '…'];
}
