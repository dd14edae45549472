import { historyScreen } from './MovementList/HistoryScreen';

export { TransactionDetailScreen as TransactionDetails } from './MovementDetail/TransactionDetailScreen';

export const BankAccountTransactionHistory = historyScreen('BankAccountTransactionHistory');
export const DepositAccountTransactionHistory = historyScreen('DepositAccountTransactionHistory');
export const CreditCardTransactionHistory = historyScreen('CreditCardTransactionHistory');
export const CreditLineTransactionHistory = historyScreen('CreditLineTransactionHistory');
export const RotativeCreditTransactionHistory = historyScreen('RotativeCreditTransactionHistory');
export const PrivativeCreditLineTransactionHistory = historyScreen('PrivativeCreditLineTransactionHistory');
export const TrivexTransactionHistory = historyScreen('TrivexTransactionHistory');
export const CreditCardRepayments = historyScreen('CreditCardRepayments');
export const PrivativeCreditLineRepayments = historyScreen('PrivativeCreditLineRepayments');
export const TrivexRepayments = historyScreen('TrivexRepayments');
export const LoanRepayments = historyScreen('LoanRepayments');
