import type { StatoPratica } from '../../../Models/loans';
import { texts } from './texts';

export const repaymentMode = (statoPratica: StatoPratica | null | undefined): string | undefined =>
  statoPratica ? (statoPratica.tipoPag === 'B' ? texts.repayments.fromAccount : texts.repayments.bySlip) : undefined;
