import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { EditLimitsParams } from './EditLimits/useEditLimits';

declare module '../../Services/navigation' {
  interface Routes {
    DebitCardDetail: ProductPageParams | undefined;
    DebitCardLock: ProductPageParams | undefined;
    DebitCardLimit: ProductPageParams | undefined;
    EditLimits: EditLimitsParams | undefined;
  }
}

export const debitCardRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['DebitCardDetail', 'DebitCardLock', 'DebitCardLimit', 'EditLimits']),
};
