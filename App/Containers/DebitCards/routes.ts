import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { WalletParams } from './CardWallet/useCardWallet';
import type { CreditCardIssuingParams } from './CardIssuing/CreditCardIssuingScreen';
import type { EditLimitsParams } from './EditLimits/useEditLimits';

declare module '../../Services/navigation' {
  interface Routes {
    DebitCardDetail: ProductPageParams | undefined;
    DebitCardLock: ProductPageParams | undefined;
    DebitCardLimit: ProductPageParams | undefined;
    EditLimits: EditLimitsParams | undefined;
    DebitCardIssuing: ProductPageParams | undefined;
    CreditCardIssuing: CreditCardIssuingParams | undefined;
    DebitCardRequest: ProductPageParams | undefined;
    DebitCardWallet: WalletParams | undefined;
    CreditCardWallet: WalletParams | undefined;
  }
}

export const debitCardRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'DebitCardDetail',
      'DebitCardLock',
      'DebitCardLimit',
      'EditLimits',
      'DebitCardIssuing',
      'CreditCardIssuing',
      'DebitCardRequest',
      'DebitCardWallet',
      'CreditCardWallet',
    ],
  ),
};
