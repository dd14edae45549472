import { lazyScreens } from '../../Components/LazyScreen';
import type { ExtraSepaTransfer } from '../Payments/TransferRecords/extraSepa';
import type { TransferDetail, TransferSummary } from '../Payments/TransferRecords/records';
import type { TakenUp } from '../Payments/useTakenUp';

declare module '../../Services/navigation' {
  interface Routes {
    BonificiIndex: undefined;
    BonificiList: undefined;
    /** A link from outside can name the screen, but no transfer. */
    BonificoDetail: { transfer?: TransferSummary; extraSepa?: ExtraSepaTransfer } | undefined;
    BonificoSepa: TakenUp<TransferDetail> | undefined;
    BonificiSepa: undefined;
    BonificoExtraSepa: TakenUp<TransferDetail> | undefined;
    BonificoAgevolazioniFiscali: TakenUp<TransferDetail> | undefined;
    BonificoRicorrente: TakenUp<TransferDetail> | undefined;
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
