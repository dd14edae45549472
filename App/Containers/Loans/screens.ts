import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { CreditLineDetailScreen, RotativeCreditDetailScreen } from './LineDetail/CreditDetailScreens';
import { FifthOfSalaryDetailScreen } from './LineDetail/FifthOfSalaryDetailScreen';
import { PrivativeCreditLineDetailScreen, TrivexDetailScreen } from './LineDetail/ShopLineDetailScreens';
import { LoanDetailScreen } from './LoanDetail/LoanDetailScreen';

export { LoanOverviewScreen as LoanOverview } from './LoanOverview/LoanOverviewScreen';

export const LoanDetails = productScreen(detailPages.LoanDetails, LoanDetailScreen);
export const FifthOfSalaryDetail = productScreen(detailPages.FifthOfSalaryDetail, FifthOfSalaryDetailScreen);
export const CreditLineDetail = productScreen(detailPages.CreditLineDetail, CreditLineDetailScreen);
export const RotativeCreditDetail = productScreen(detailPages.RotativeCreditDetail, RotativeCreditDetailScreen);
export const PrivativeCreditLineDetail = productScreen(
  detailPages.PrivativeCreditLineDetail,
  PrivativeCreditLineDetailScreen,
);
export const TrivexDetail = productScreen(detailPages.TrivexDetail, TrivexDetailScreen);
