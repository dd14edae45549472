import type { StatoPratica } from '../../../Models/loans';
import { transactionHistoryTexts } from '../../../Store/texts/transactionHistory';

const { repaymentModeValue1, repaymentModeValue2 } = transactionHistoryTexts.repayments.header;

/** How a line or a loan is paid back: from an account, or by slips. */
export const repaymentMode = (statoPratica: StatoPratica | null | undefined): string | undefined =>
  statoPratica ? (statoPratica.tipoPag === 'B' ? repaymentModeValue1 : repaymentModeValue2) : undefined;
