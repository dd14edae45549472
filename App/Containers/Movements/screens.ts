import { historyScreen } from '../Products/TransactionHistory/HistoryScreen';

export { TransactionDetailScreen as TransactionDetails } from '../Products/TransactionDetail/TransactionDetailScreen';

export const BankAccountTransactionHistory = historyScreen('BankAccountTransactionHistory');
export const DepositAccountTransactionHistory = historyScreen('DepositAccountTransactionHistory');
export const CreditCardTransactionHistory = historyScreen('CreditCardTransactionHistory');
