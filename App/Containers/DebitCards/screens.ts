import { cardLockScreen } from '../ProductServices/CardLock';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { CreditCardIssuingScreen } from './CardIssuing/CreditCardIssuingScreen';
import { DebitCardIssuingScreen } from './CardIssuing/DebitCardIssuingScreen';
import { issuingPages } from './CardIssuing/issuingPages';
import { walletPages } from './CardWallet/walletPages';
import { CreditCardWalletScreen, DebitCardWalletScreen } from './CardWallet/WalletScreens';
import { DebitCardDetailScreen } from './DebitCardDetail/DebitCardDetailScreen';
import { debitCardLimitPage, DebitCardLimitScreen } from './DebitCardLimit/DebitCardLimitScreen';
import { debitCardLockPage } from './DebitCardLock/cardLock';
import { DebitCardRequestScreen } from './DebitCardRequest/DebitCardRequestScreen';
import { debitCardRequestPage } from './DebitCardRequest/useDebitCardRequest';

export { EditLimitsScreen as EditLimits } from './EditLimits/EditLimitsScreen';

export const DebitCardDetail = productScreen(detailPages.DebitCardDetail, DebitCardDetailScreen);
export const DebitCardLock = cardLockScreen(debitCardLockPage);
export const DebitCardLimit = productScreen(debitCardLimitPage, DebitCardLimitScreen);
export const DebitCardIssuing = productScreen(issuingPages.DebitCardIssuing, DebitCardIssuingScreen);
export const CreditCardIssuing = productScreen(issuingPages.CreditCardIssuing, CreditCardIssuingScreen);
export const DebitCardRequest = productScreen(debitCardRequestPage, DebitCardRequestScreen);
export const DebitCardWallet = productScreen(walletPages.DebitCardWallet, DebitCardWalletScreen);
export const CreditCardWallet = productScreen(walletPages.CreditCardWallet, CreditCardWalletScreen);
