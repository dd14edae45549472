import type { PageName } from '../../Services/tracking';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { CreditLineDetailScreen, RotativeCreditDetailScreen } from './CreditLineDetail/CreditDetailScreens';
import { FifthOfSalaryDetailScreen } from './CreditLineDetail/FifthOfSalaryDetailScreen';
import { PrivativeCreditLineDetailScreen, TrivexDetailScreen } from './CreditLineDetail/ShopLineDetailScreens';
import { LoanEarlyRepaymentScreen } from './EarlyRepayment/LoanEarlyRepaymentScreen';
import { LoanFlexibleOptionsScreen } from './InstalmentOptions/LoanFlexibleOptionsScreen';
import { LoanRateSkipScreen } from './InstalmentSkip/LoanRateSkipScreen';
import { LoanDetailScreen } from './LoanDetail/LoanDetailScreen';

export { LoanOverviewScreen as LoanOverview } from './LoanOverview/LoanOverviewScreen';

export const LoanDetails = productScreen(detailPages.LoanDetails, LoanDetailScreen);
const servicePage = (page: PageName) => ({ product: 'PP', page }) as const;

export const LoanFlexibleOptions = productScreen(
  servicePage('homebanking.prodotti.prestitoPersonale.opzioniFlessibili'),
  LoanFlexibleOptionsScreen,
);
export const LoanRateSkip = productScreen(
  servicePage('homebanking.prodotti.prestitoPersonale.opzioniFlessibili.saltaRata'),
  LoanRateSkipScreen,
);
export const LoanEarlyRepayment = productScreen(
  servicePage('homebanking.prodotti.prestitoPersonale.estinzioneAnticipata'),
  LoanEarlyRepaymentScreen,
);
export const FifthOfSalaryDetail = productScreen(detailPages.FifthOfSalaryDetail, FifthOfSalaryDetailScreen);
export const CreditLineDetail = productScreen(detailPages.CreditLineDetail, CreditLineDetailScreen);
export const RotativeCreditDetail = productScreen(detailPages.RotativeCreditDetail, RotativeCreditDetailScreen);
export const PrivativeCreditLineDetail = productScreen(
  detailPages.PrivativeCreditLineDetail,
  PrivativeCreditLineDetailScreen,
);
export const TrivexDetail = productScreen(detailPages.TrivexDetail, TrivexDetailScreen);
