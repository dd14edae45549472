import type { Lead } from '../../../Models/customer';
import { printDate } from '../../../Utils/dates';

/** Fills the offer's first and last day into a text. If a date is missing, its placeholder stays. */
export const fillDates = (
  text: string | null | undefined,
  { validityStartDate, validityEndDate }: Partial<Lead> = {},
): string =>
  (text ?? '')
    .replaceAll('${dataInizioValidita}', (mark) => printDate(validityStartDate) || mark)
    .replaceAll('${dataFineValidita}', (mark) => printDate(validityEndDate) || mark);
