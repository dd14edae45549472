import { startOfDay, toDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';

/**
 * Counts calendar days: from 23:50 to 00:10 is one day. Rounds, because the day on which summer time starts is shorter.
 */
const daysSince = (time: DateLike) =>
  Math.round((startOfDay(Date.now()).getTime() - startOfDay(time).getTime()) / 86_400_000);

/**
 * Whether the customer can request a loan's early repayment: not while one is under way ("ANT"), nor in the three days
 * after the last request.
 */
export const canAskAgain = (asked: DateLike | null | undefined, dossierPosition: string | null | undefined): boolean =>
  dossierPosition !== 'ANT' && (asked == null || (!Number.isNaN(toDate(asked).getTime()) && daysSince(asked) > 3));
