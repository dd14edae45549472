import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { CreditCardDetailScreen } from './CreditCardDetail/CreditCardDetailScreen';

export { CreditCardCashDemandScreen as CreditCardCashDemand } from './CashDemand/CreditCardCashDemandScreen';

export const CreditCardDetail = productScreen(detailPages.CreditCardDetail, CreditCardDetailScreen);
