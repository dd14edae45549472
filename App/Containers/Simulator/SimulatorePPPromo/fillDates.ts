import type { Lead } from '../../../Models/customer';
import { printDate } from '../../../Utils/dates';

/** Writes into a text from when until when the offer holds. What the offer doesn't say stays as it stands. */
export const fillDates = (text: string, { validityStartDate, validityEndDate }: Partial<Lead> = {}): string =>
  text
    .replaceAll('${dataInizioValidita}', (mark) => printDate(validityStartDate) || mark)
    .replaceAll('${dataFineValidita}', (mark) => printDate(validityEndDate) || mark);
