import { lazyScreens } from '../../Components/LazyScreen';
import type { TransferDetail, TransferSummary } from '../Payments/TransferRecords/records';
import type { PaymentFormParams } from '../Payments/usePaymentForm';

declare module '../../Services/navigation' {
  interface Routes {
    GirocontiIndex: undefined;
    GirocontiList: undefined;
    /** `transfer` is missing when a deep link opens the screen: links can't name a transfer. */
    GirocontoDetail: { transfer?: TransferSummary } | undefined;
    /** `ricorrente`: a transfer that repeats every month, or every few months. */
    NuovoGiroconto: ({ ricorrente?: boolean } & PaymentFormParams<TransferDetail>) | undefined;
  }
}

export const ownTransferRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['GirocontiIndex', 'GirocontiList', 'GirocontoDetail', 'NuovoGiroconto'],
  ),
};
