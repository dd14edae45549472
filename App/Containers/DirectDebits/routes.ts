import { lazyScreens } from '../../Components/LazyScreen';
import type { SepaDirectDebits } from '../../Models/payments';
import type { BankAccount } from '../../Models/products';

declare module '../../Services/navigation' {
  interface Routes {
    /** `numeroPratica`: the current account whose mandates are shown. */
    DirectCharges: { numeroPratica?: string } | undefined;
    /** Both parameters can be missing: a link from outside can open the screen, but can't name a mandate. */
    DirectChargesDetail: { directDebit?: SepaDirectDebits; bankAccount?: BankAccount } | undefined;
  }
}

export const directDebitRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['DirectCharges', 'DirectChargesDetail']),
};
