import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { authorizationPages } from './CardAuthorizations/authorizationPages';
import { CardAuthorizations } from './CardAuthorizations/CardAuthorizations';
import { cardSalesPage, CardSalesScreen } from './CardDiscounts/CardSalesScreen';
import { debitCardLimitPage, DebitCardLimitScreen } from './CardLimits/DebitCardLimitScreen';
import { cardLockScreen } from './CardLock';
import { cardLockPage } from './CardLock/creditCardLock';
import { debitCardLockPage } from './CardLock/debitCardLock';
import { CreditCardIssuingScreen } from './CardReplacement/CreditCardIssuingScreen';
import { DebitCardIssuingScreen } from './CardReplacement/DebitCardIssuingScreen';
import { issuingPages } from './CardReplacement/issuingPages';
import { walletPages } from './CardWallet/walletPages';
import { CreditCardWalletScreen, DebitCardWalletScreen } from './CardWallet/WalletScreens';
import { CreditCardDetailScreen } from './CreditCardDetail/CreditCardDetailScreen';
import { DebitCardDetailScreen } from './DebitCardDetail/DebitCardDetailScreen';
import { DebitCardRequestScreen } from './DebitCardRequest/DebitCardRequestScreen';
import { debitCardRequestPage } from './DebitCardRequest/useDebitCardRequest';

export { PinRequestConfirmationScreen as PinRequestConfirmation } from './ActivationAndPin/PinRequestConfirmationScreen';
export { CardSaleDetailsScreen as CreditCardSalesDetails } from './CardDiscounts/CardSaleDetailsScreen';
export { CreditCardCashDemandScreen as CreditCardCashDemand } from './CashAdvance/CreditCardCashDemandScreen';
export { EditLimitsScreen as EditLimits } from './CardLimitsChange/EditLimitsScreen';
export { InstalmentSkipScreen as CreditCardSkipRate } from './InstalmentSkip/InstalmentSkipScreen';

export const CreditCardDetail = productScreen(detailPages.CreditCardDetail, CreditCardDetailScreen);
export const CardLock = cardLockScreen(cardLockPage);
export const CreditCardAuthorizations = productScreen(authorizationPages.CreditCardAuthorizations, CardAuthorizations);
export const CreditCardSales = productScreen(cardSalesPage, CardSalesScreen);
export const CreditCardIssuing = productScreen(issuingPages.CreditCardIssuing, CreditCardIssuingScreen);
export const CreditCardWallet = productScreen(walletPages.CreditCardWallet, CreditCardWalletScreen);

export const DebitCardDetail = productScreen(detailPages.DebitCardDetail, DebitCardDetailScreen);
export const DebitCardLock = cardLockScreen(debitCardLockPage);
export const DebitCardAuthorizations = productScreen(authorizationPages.DebitCardAuthorizations, CardAuthorizations);
export const DebitCardLimit = productScreen(debitCardLimitPage, DebitCardLimitScreen);
export const DebitCardIssuing = productScreen(issuingPages.DebitCardIssuing, DebitCardIssuingScreen);
export const DebitCardRequest = productScreen(debitCardRequestPage, DebitCardRequestScreen);
export const DebitCardWallet = productScreen(walletPages.DebitCardWallet, DebitCardWalletScreen);
