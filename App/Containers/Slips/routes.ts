import { lazyScreens } from '../../Components/LazyScreen';
import type { Bill, Mav, PostalBillType, Slip } from './records';

declare module '../../Services/navigation' {
  interface Routes {
    BollettinoIndex: undefined;
    BollettinoList: undefined;
    /** A link from outside can name the screen, but no payment. */
    BollettinoDetail: { bill?: Bill } | undefined;
    /** `selectedItem`: pays this slip again or, with `isEdit`, changes it while it is booked. */
    BollettinoBianco: { postalBillType?: PostalBillType; selectedItem?: Slip; isEdit?: boolean } | undefined;
    RataZynera: undefined;
    BollettinoMavRav: { selectedItem?: Mav; isEdit?: boolean } | undefined;
  }
}

export const slipRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['BollettinoIndex', 'BollettinoList', 'BollettinoDetail', 'BollettinoBianco', 'BollettinoMavRav', 'RataZynera'],
  ),
};
