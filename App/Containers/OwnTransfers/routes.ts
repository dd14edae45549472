import { lazyScreens } from '../../Components/LazyScreen';
import type { TransferDetail, TransferSummary } from '../Payments/TransferRecords/records';
import type { TakenUp } from '../Payments/useTakenUp';

declare module '../../Services/navigation' {
  interface Routes {
    GirocontiIndex: undefined;
    GirocontiList: undefined;
    /** A link from outside can name the screen, but no transfer. */
    GirocontoDetail: { transfer?: TransferSummary } | undefined;
    /** `ricorrente`: a transfer that repeats every month, or every few months. */
    NuovoGiroconto: ({ ricorrente?: boolean } & TakenUp<TransferDetail>) | undefined;
  }
}

export const ownTransferRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['GirocontiIndex', 'GirocontiList', 'GirocontoDetail', 'NuovoGiroconto'],
  ),
};
