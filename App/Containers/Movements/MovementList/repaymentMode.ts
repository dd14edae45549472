import type { StatoPratica } from '../../../Models/loans';
import { texts } from './texts';

/** How the customer pays back a credit line or a loan: from an account or by slips. */
export const repaymentMode = (statoPratica: StatoPratica | null | undefined): string | undefined =>
  statoPratica ? (statoPratica.tipoPag === 'B' ? texts.repayments.fromAccount : texts.repayments.bySlip) : undefined;
