/*
 * Reuses the card texts of the transaction history for the details screen.
 */
import { transactionHistoryTexts } from './transactionHistory';
import type { TextTree } from './tree';

export const transactionDetailsTexts = {
  carta: transactionHistoryTexts.details.carta,
} satisfies TextTree['transactionDetails'];
