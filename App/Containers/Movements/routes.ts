import { lazyScreens } from '../../Components/LazyScreen';
import type { TransactionDetailsProps } from '../Products/TransactionDetail/useTransactionDetailScreen';
import type { HistoryParams } from '../Products/TransactionHistory/HistoryScreen';

declare module '../../Services/navigation' {
  interface Routes {
    BankAccountTransactionHistory: HistoryParams;
    DepositAccountTransactionHistory: HistoryParams;
    CreditCardTransactionHistory: HistoryParams;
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
      'TransactionDetails',
    ],
  ),
};
