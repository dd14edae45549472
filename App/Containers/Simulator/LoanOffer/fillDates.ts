import type { Lead } from '../../../Models/customer';
import { printDate } from '../../../Utils/dates';

/** Fills in the offer's first and last day. The placeholder of a missing date stays. */
export const fillDates = (
  text: string | null | undefined,
  { validityStartDate, validityEndDate }: Partial<Lead> = {},
): string =>
  (text ?? '')
    .replaceAll('${dataInizioValidita}', (mark) => printDate(validityStartDate) || mark)
    .replaceAll('${dataFineValidita}', (mark) => printDate(validityEndDate) || mark);
