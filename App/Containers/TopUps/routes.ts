import { lazyScreens } from '../../Components/LazyScreen';
import type { TopUp } from './topUps';

declare module '../../Services/navigation' {
  interface Routes {
    PhoneRechargeIndex: undefined;
    PhoneRechargeList: undefined;
    /** `phoneRecharge` is missing when a deep link opens the screen: links can't name a top-up. */
    PhoneRechargeDetail: { phoneRecharge?: TopUp } | undefined;
    /** `phoneRecharge`: the top-up to repeat. */
    PhoneRechargeNew: { phoneRecharge?: TopUp } | undefined;
  }
}

export const topUpRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['PhoneRechargeIndex', 'PhoneRechargeList', 'PhoneRechargeDetail', 'PhoneRechargeNew'],
  ),
};
