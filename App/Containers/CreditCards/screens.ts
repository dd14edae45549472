import { cardLockScreen } from '../ProductServices/CardLock';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { cardLockPage } from './CardLock/cardLock';
import { CardSalesScreen, cardSalesPage } from './CardSales/CardSalesScreen';
import { CreditCardDetailScreen } from './CreditCardDetail/CreditCardDetailScreen';

export { CreditCardCashDemandScreen as CreditCardCashDemand } from './CashDemand/CreditCardCashDemandScreen';
export { CardSaleDetailsScreen as CreditCardSalesDetails } from './CardSales/CardSaleDetailsScreen';
export { InstalmentSkipScreen as CreditCardSkipRate } from './InstalmentSkip/InstalmentSkipScreen';

export const CreditCardDetail = productScreen(detailPages.CreditCardDetail, CreditCardDetailScreen);
export const CardLock = cardLockScreen(cardLockPage);
export const CreditCardSales = productScreen(cardSalesPage, CardSalesScreen);
