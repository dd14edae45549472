import type { SepaDirectDebits } from '../Models/payments';

/** True for a mandate that has ended and can't be changed any more. */
export const isClosed = ({ status }: Pick<SepaDirectDebits, 'status'>): boolean =>
  ['REVOKED', 'CANCELED'].includes(status?.toUpperCase() ?? '');

/**
 * The date that lists of mandates show and filter by: the closing date of a closed mandate, or else the date of the
 * latest request.
 */
export function dateToPrint(mandate: SepaDirectDebits): number | null {
  const { lastInsertDate, insertDate, executionDate, closureDate } = mandate;
  return (isClosed(mandate) ? closureDate : lastInsertDate) || insertDate || executionDate || null;
}
