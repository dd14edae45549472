import { lazyScreens } from '../../Components/LazyScreen';
import type { TransferDetail } from '../Payments/transferPayments/records';
import type { TakenUp } from '../Payments/useTakenUp';

declare module '../../Services/navigation' {
  interface Routes {
    BonificoSepa: TakenUp<TransferDetail> | undefined;
  }
}

export const transferRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['BonificoSepa']),
};
