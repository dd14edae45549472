import { cardLockScreen } from '../ProductServices/CardLock';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { DebitCardDetailScreen } from './DebitCardDetail/DebitCardDetailScreen';
import { debitCardLimitPage, DebitCardLimitScreen } from './DebitCardLimit/DebitCardLimitScreen';
import { debitCardLockPage } from './DebitCardLock/cardLock';

export { EditLimitsScreen as EditLimits } from './EditLimits/EditLimitsScreen';

export const DebitCardDetail = productScreen(detailPages.DebitCardDetail, DebitCardDetailScreen);
export const DebitCardLock = cardLockScreen(debitCardLockPage);
export const DebitCardLimit = productScreen(debitCardLimitPage, DebitCardLimitScreen);
