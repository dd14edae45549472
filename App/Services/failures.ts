import { isBankFailure } from '../Models/bank';
import { getErrorMessage } from '../Utils/errorMessagesByCode';
import { showMessage } from './feedback';
import { writeLog } from './logging';
import { trackError } from './tracking';
import type { PageName } from './tracking';

export interface Banner {
  mainMessage: string;
  subMessage?: string;
  /** Shows a warning instead of an error, for operations that may have succeeded after all. */
  type?: 'warning';
}

export interface Report {
  /** The message for the bank's log. Without it, nothing is logged. */
  log?: string;
  /** The page and step for analytics. Without them, nothing is reported there. `extra` adds fields to the report. */
  at?: { page: PageName; step_number: number; step_name: string; extra?: Record<string, string> };
  /**
   * The message for the customer. Leave it out if the screen itself shows the failure. Not shown if the failed request
   * belongs to a session that has ended: another customer may have logged in.
   */
  banner?: string | Banner;
  /** The reason of the failure for analytics. By default the usual text for the bank's error code. */
  message?: string;
}

/**
 * Reports a failed call to the bank's log, to analytics and to the customer:
 *
 *     getCards().catch((error) => reportFailure(error, { log: 'ko get cards', at, banner: texts.noCards }));
 */
export function reportFailure(failure: unknown, { log, at, banner, message }: Report): void {
  if (log) writeLog('ERROR', log, failure);
  const isLate = isBankFailure(failure) && failure.isCurrent?.() === false;
  if (banner && !isLate) {
    const content: Banner = typeof banner === 'string' ? { mainMessage: banner } : banner;
    showMessage(content.type ?? 'error', content.mainMessage, content.subMessage);
  }
  if (!at) return;
  const { page, ...step } = at;
  const errorName = isBankFailure(failure) ? failure.code : undefined;
  trackError(page, { ...step, errorMessage: message ?? getErrorMessage(failure), errorName });
}
