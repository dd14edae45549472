import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { CashDemandParams } from './CashDemand/useCreditCardCashDemandScreen';

declare module '../../Services/navigation' {
  interface Routes {
    CreditCardDetail: ProductPageParams | undefined;
    CardLock: ProductPageParams | undefined;
    /** A link from outside names no card: then the customer chooses one. */
    CreditCardCashDemand: CashDemandParams | undefined;
  }
}

export const creditCardRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['CreditCardDetail', 'CardLock', 'CreditCardCashDemand']),
};
