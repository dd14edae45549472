import { lazyScreens } from '../../Components/LazyScreen';
import type { SepaDirectDebits } from '../../Models/payments';
import type { BankAccount } from '../../Models/products';

declare module '../../Services/navigation' {
  interface Routes {
    /** `numeroPratica`: the current account whose mandates are shown. */
    DirectCharges: { numeroPratica?: string } | undefined;
    /** A link from outside can name the screen, but no mandate. */
    DirectChargesDetail: { directDebit?: SepaDirectDebits; bankAccount?: BankAccount } | undefined;
  }
}

export const directDebitRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['DirectCharges', 'DirectChargesDetail']),
};
