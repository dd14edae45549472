import type { StatoPratica } from '../../../Models/loans';
import { texts } from './texts';

/** How a line or a loan is paid back: from an account, or by slips. */
export const repaymentMode = (statoPratica: StatoPratica | null | undefined): string | undefined =>
  statoPratica ? (statoPratica.tipoPag === 'B' ? texts.repayments.fromAccount : texts.repayments.bySlip) : undefined;
