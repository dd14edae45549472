import { lazyScreens } from '../../Components/LazyScreen';
import type { Bill, Mav, PostalBillType, Slip } from './records';

declare module '../../Services/navigation' {
  interface Routes {
    BollettinoIndex: undefined;
    BollettinoList: undefined;
    /** `bill` is missing when a deep link opens the screen: links can't name a payment. */
    BollettinoDetail: { bill?: Bill } | undefined;
    /** `selectedItem`: the slip to pay again or, with `isEdit`, the booked slip to change. */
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
