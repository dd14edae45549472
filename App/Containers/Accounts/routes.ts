import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';
import type { InstalableMovement, InstalledMovement } from './CreditLine/movements';
import type { TolvenaTab } from './CreditLine/texts';

const pages = [
  'BankAccountDetail',
  'DepositAccountDetail',
  'DepositAccountRecurringPayment',
  'DepositAccountFundsTransfer',
  'DepositAccountIbanVariation',
  'BankAccountSisalPayment',
  'BankAccountFundsTransferDepositeAccount',
  'BankAccountCheckIssuance',
  'BankAccountWagesCreditingOperation',
] as const;

type AccountPages = Record<(typeof pages)[number], ProductPageParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends AccountPages {}
  interface Routes {
    TolvenaIndex: { numeroPratica?: string; tab?: TolvenaTab } | undefined;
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
    Bicanto: BicantoParams | undefined;
    DebitCardBicanto: BicantoParams | undefined;
    DepositAccountBicanto: BicantoParams | undefined;
    /** `newRequest`: while the bank takes new ones on paper only, nothing in the app asks for it. */
    Ulvesta: { numeroPratica?: string; newRequest?: boolean } | undefined;
  }
}

/** The debit card's dossier, or the deposit account's. */
interface BicantoParams {
  numeroPratica?: string;
  type?: string;
}

export const accountRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      ...pages,
      'TolvenaIndex',
      'TolvenaDetail',
      'TolvenaInstallments',
      'Bicanto',
      'DebitCardBicanto',
      'DepositAccountBicanto',
      'Ulvesta',
    ],
  ),
};
