import { isBankFailure } from '../Models/bank';
import { getErrorMessage } from '../Utils/errorMessagesByCode';
import { showMessage } from './feedback';
import { writeLog } from './logging';
import { trackError } from './tracking';
import type { PageName } from './tracking';

export interface Banner {
  mainMessage: string;
  subMessage?: string;
  /** For what may well have been done: no reason to be alarmed. */
  type?: 'warning';
}

export interface Report {
  /** What the bank's log calls it. */
  log?: string;
  /** Where it happened, for analytics to count; without it they don't. `extra`: what the page tells them besides. */
  at?: { page: PageName; step_number: number; step_name: string; extra?: Record<string, string> };
  /** What the customer reads in the banner; without it the screen tells them by itself. */
  banner?: string | Banner;
  /** What analytics note as its reason, where that isn't the usual text for the bank's code. */
  message?: string;
}

/**
 * Says that a call has failed to all who have to know: the bank's log, analytics, the customer.
 *
 *     getCards().catch((error) => reportFailure(error, { log: 'ko get cards', at, banner: texts.noCards }));
 */
export function reportFailure(failure: unknown, { log, at, banner, message }: Report): void {
  if (log) writeLog('ERROR', log, failure);
  if (banner) {
    const said: Banner = typeof banner === 'string' ? { mainMessage: banner } : banner;
    showMessage(said.type ?? 'error', said.mainMessage, said.subMessage);
  }
  if (!at) return;
  const { page, ...step } = at;
  const errorName = isBankFailure(failure) ? failure.code : undefined;
  trackError(page, { ...step, errorMessage: message ?? getErrorMessage(failure), errorName });
}
