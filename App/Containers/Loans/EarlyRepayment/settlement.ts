import { startOfDay, toDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';

/** Days of the calendar: from ten to midnight to ten past is one. Summer time makes some of them shorter. */
const daysSince = (time: DateLike) =>
  Math.round((startOfDay(Date.now()).getTime() - startOfDay(time).getTime()) / 86_400_000);

/** Whether the settlement of a loan can be asked for: not while it is under way, nor within three days of the last time. */
export const canAskAgain = (asked: DateLike | null | undefined, dossierPosition: string | null | undefined): boolean =>
  dossierPosition !== 'ANT' && (asked == null || (!Number.isNaN(toDate(asked).getTime()) && daysSince(asked) > 3));
