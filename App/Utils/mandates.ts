import type { SepaDirectDebits } from '../Models/payments';

/** Nobody can act on it any more. */
export const isClosed = ({ status }: Pick<SepaDirectDebits, 'status'>): boolean =>
  ['REVOKED', 'CANCELED'].includes(status?.toUpperCase() ?? '');

/** The date to show for a mandate, and to filter it by. */
export function dateToPrint(mandate: SepaDirectDebits): number | null {
  const { lastInsertDate, insertDate, executionDate, closureDate } = mandate;
  return (isClosed(mandate) ? closureDate : lastInsertDate) || insertDate || executionDate || null;
}
