import { lazyScreens } from '../../Components/LazyScreen';
import type { PageName } from '../../Services/tracking';
import type { TaxPayment, TaxPaymentDetail } from './records';

/** `draft`: the draft to continue, or another payment to repeat. */
interface Draft {
  draft?: TaxPaymentDetail;
}

declare module '../../Services/navigation' {
  interface Routes {
    F23F24Index: undefined;
    F23F24List: undefined;
    F23F24Info:
      { cmsContent?: { title: string; text: string; backButton: string }; trackingPath?: PageName } | undefined;
    /** `taxPayment` is missing when a deep link opens the screen: links can't name a payment. */
    F23F24Detail: { taxPayment?: TaxPayment } | undefined;
    NuovoF23: Draft | undefined;
    NuovoF24: Draft | undefined;
  }
}

export const taxRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['F23F24Index', 'F23F24List', 'F23F24Info', 'F23F24Detail', 'NuovoF23', 'NuovoF24'],
  ),
};
