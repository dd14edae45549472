import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { CardSaleParams } from './CardSales/CardSaleDetailsScreen';
import type { CashDemandParams } from './CashDemand/useCreditCardCashDemandScreen';
import type { InstalmentSkipParams } from './InstalmentSkip/useInstalmentSkip';

declare module '../../Services/navigation' {
  interface Routes {
    CreditCardDetail: ProductPageParams | undefined;
    CardLock: ProductPageParams | undefined;
    /** A link from outside names no card: then the customer chooses one. */
    CreditCardCashDemand: CashDemandParams | undefined;
    CreditCardSkipRate: InstalmentSkipParams | undefined;
    CreditCardSales: ProductPageParams | undefined;
    CreditCardSalesDetails: CardSaleParams | undefined;
  }
}

export const creditCardRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'CreditCardDetail',
      'CardLock',
      'CreditCardCashDemand',
      'CreditCardSkipRate',
      'CreditCardSales',
      'CreditCardSalesDetails',
    ],
  ),
};
