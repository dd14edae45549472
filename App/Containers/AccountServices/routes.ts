import { lazyScreens } from '../../Components/LazyScreen';
import type { InstalableMovement, InstalledMovement } from './Tolvena/movements';

declare module '../../Services/navigation' {
  interface Routes {
    TolvenaIndex: { numeroPratica?: string } | undefined;
    /** A link from outside can name the screen, but no movement. */
    TolvenaDetail: { transaction?: InstalledMovement; dossierNumber?: string } | undefined;
    TolvenaInstallments:
      | {
          dossierNumber?: string;
          /** From the list of those that can be paid in instalments. */
          transaction?: InstalableMovement;
          /** From a movement's own page, which knows its number only. */
          transactionFromDetail?: { operationNumber?: string | number | null };
        }
      | undefined;
  }
}

export const accountServiceRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['TolvenaIndex', 'TolvenaDetail', 'TolvenaInstallments']),
};
