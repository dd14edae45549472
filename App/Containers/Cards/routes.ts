import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { PinRequestConfirmationParams } from './ActivationAndPin/PinRequestConfirmationScreen';
import type { CardSaleParams } from './CardDiscounts/CardSaleDetailsScreen';
import type { EditLimitsParams } from './CardLimitsChange/useEditLimits';
import type { CreditCardIssuingParams } from './CardReplacement/CreditCardIssuingScreen';
import type { WalletParams } from './CardWallet/useCardWallet';
import type { CashDemandParams } from './CashAdvance/useCreditCardCashDemandScreen';
import type { InstalmentSkipParams } from './InstalmentSkip/useInstalmentSkip';

declare module '../../Services/navigation' {
  interface Routes {
    CreditCardDetail: ProductPageParams | undefined;
    CardLock: ProductPageParams | undefined;
    CreditCardAuthorizations: ProductPageParams | undefined;
    /** A link from outside contains no card, so the customer is asked to choose one. */
    CreditCardCashDemand: CashDemandParams | undefined;
    CreditCardSkipRate: InstalmentSkipParams | undefined;
    CreditCardSales: ProductPageParams | undefined;
    CreditCardSalesDetails: CardSaleParams | undefined;
    CreditCardIssuing: CreditCardIssuingParams | undefined;
    CreditCardWallet: WalletParams | undefined;
    DebitCardDetail: ProductPageParams | undefined;
    DebitCardLock: ProductPageParams | undefined;
    DebitCardAuthorizations: ProductPageParams | undefined;
    DebitCardLimit: ProductPageParams | undefined;
    EditLimits: EditLimitsParams | undefined;
    DebitCardIssuing: ProductPageParams | undefined;
    DebitCardRequest: ProductPageParams | undefined;
    DebitCardWallet: WalletParams | undefined;
    PinRequestConfirmation: PinRequestConfirmationParams;
  }
}

export const cardRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'CreditCardDetail',
      'CardLock',
      'CreditCardAuthorizations',
      'CreditCardCashDemand',
      'CreditCardSkipRate',
      'CreditCardSales',
      'CreditCardSalesDetails',
      'CreditCardIssuing',
      'CreditCardWallet',
      'DebitCardDetail',
      'DebitCardLock',
      'DebitCardAuthorizations',
      'DebitCardLimit',
      'EditLimits',
      'DebitCardIssuing',
      'DebitCardRequest',
      'DebitCardWallet',
      'PinRequestConfirmation',
    ],
  ),
};

/** Loads the drawers for card services without a screen of their own: pause, activation and PIN. */
export const loadHomeDrawers = () => import('./HomeDrawers').then(({ HomeDrawers }) => HomeDrawers);
