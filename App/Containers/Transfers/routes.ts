import { lazyScreens } from '../../Components/LazyScreen';
import type { ExtraSepaTransfer } from '../Payments/TransferRecords/extraSepa';
import type { TransferDetail, TransferSummary } from '../Payments/TransferRecords/records';
import type { PaymentFormParams } from '../Payments/usePaymentForm';

declare module '../../Services/navigation' {
  interface Routes {
    BonificiIndex: undefined;
    BonificiList: undefined;
    /** Both are missing when a deep link opens the screen: links can't name a transfer. */
    BonificoDetail: { transfer?: TransferSummary; extraSepa?: ExtraSepaTransfer } | undefined;
    BonificoSepa: PaymentFormParams<TransferDetail> | undefined;
    BonificiSepa: undefined;
    BonificoExtraSepa: PaymentFormParams<TransferDetail> | undefined;
    BonificoAgevolazioniFiscali: PaymentFormParams<TransferDetail> | undefined;
    BonificoRicorrente: PaymentFormParams<TransferDetail> | undefined;
  }
}

export const transferRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'BonificiIndex',
      'BonificiList',
      'BonificoDetail',
      'BonificoSepa',
      'BonificiSepa',
      'BonificoExtraSepa',
      'BonificoAgevolazioniFiscali',
      'BonificoRicorrente',
    ],
  ),
};
