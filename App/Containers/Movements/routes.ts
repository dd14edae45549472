import { lazyScreens } from '../../Components/LazyScreen';
import type { TransactionDetailsProps } from './MovementDetail/useTransactionDetailScreen';
import type { HistoryParams } from './MovementList/HistoryScreen';

declare module '../../Services/navigation' {
  interface Routes {
    BankAccountTransactionHistory: HistoryParams;
    DepositAccountTransactionHistory: HistoryParams;
    CreditCardTransactionHistory: HistoryParams;
    CreditLineTransactionHistory: HistoryParams;
    RotativeCreditTransactionHistory: HistoryParams;
    PrivativeCreditLineTransactionHistory: HistoryParams;
    TrivexTransactionHistory: HistoryParams;
    CreditCardRepayments: HistoryParams;
    PrivativeCreditLineRepayments: HistoryParams;
    TrivexRepayments: HistoryParams;
    LoanRepayments: HistoryParams;
    TransactionDetails: { props: TransactionDetailsProps };
  }
}

export const movementRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'BankAccountTransactionHistory',
      'DepositAccountTransactionHistory',
      'CreditCardTransactionHistory',
      'CreditLineTransactionHistory',
      'RotativeCreditTransactionHistory',
      'PrivativeCreditLineTransactionHistory',
      'TrivexTransactionHistory',
      'CreditCardRepayments',
      'PrivativeCreditLineRepayments',
      'TrivexRepayments',
      'LoanRepayments',
      'TransactionDetails',
    ],
  ),
};
