import { cardLockScreen } from '../ProductServices/CardLock';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { cardLockPage } from './CardLock/cardLock';
import { CreditCardDetailScreen } from './CreditCardDetail/CreditCardDetailScreen';

export { CreditCardCashDemandScreen as CreditCardCashDemand } from './CashDemand/CreditCardCashDemandScreen';

export const CreditCardDetail = productScreen(detailPages.CreditCardDetail, CreditCardDetailScreen);
export const CardLock = cardLockScreen(cardLockPage);
