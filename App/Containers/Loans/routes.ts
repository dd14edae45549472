import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { TrivexDetailParams } from './CreditLineDetail/ShopLineDetailScreens';
import type { LoanDetailParams } from './LoanDetail/LoanDetailScreen';

declare module '../../Services/navigation' {
  interface Routes {
    LoanDetails: (ProductPageParams & LoanDetailParams) | undefined;
    FifthOfSalaryDetail: ProductPageParams | undefined;
    CreditLineDetail: ProductPageParams | undefined;
    RotativeCreditDetail: ProductPageParams | undefined;
    PrivativeCreditLineDetail: ProductPageParams | undefined;
    LoanFlexibleOptions: ProductPageParams | undefined;
    LoanRateSkip: ProductPageParams | undefined;
    LoanEarlyRepayment: ProductPageParams | undefined;
    TrivexDetail: (ProductPageParams & TrivexDetailParams) | undefined;
  }
}

/** The home shows this screen as a tab, so it has no route of its own. */
export const { LoanOverview } = lazyScreens(() => import('./screens'), ['LoanOverview']);

export const loanRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'LoanDetails',
      'LoanFlexibleOptions',
      'LoanRateSkip',
      'LoanEarlyRepayment',
      'FifthOfSalaryDetail',
      'CreditLineDetail',
      'RotativeCreditDetail',
      'PrivativeCreditLineDetail',
      'TrivexDetail',
    ],
  ),
};
