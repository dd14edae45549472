import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from './productPages';

/** The routes of each kind of page; its table has a row for each. */
const statements = [
  'BankAccountStatementAndDocument',
  'DepositAccountStatementAndDocument',
  'CreditCardStatementAndDocument',
  'LoanStatementAndDocument',
  'CreditLineStatementAndDocument',
  'RotativeCreditStatementAndDocument',
  'FifthOfSalaryStatementAndDocument',
  'PrivativeCreditLineStatementAndDocument',
  'TrivexStatementAndDocument',
] as const;

const settings = [
  'BankAccountServicesSettings',
  'DepositAccountServicesSettings',
  'DebitCardServicesSettings',
  'CreditCardServicesSettings',
  'LoanServicesSettings',
  'RotativeCreditServicesSettings',
  'PrivativeCreditLineServicesSettings',
  'TrivexServicesSettings',
  'PolizzeLibereServicesSettings',
] as const;

export type StatementRoute = (typeof statements)[number];
export type SettingsRoute = (typeof settings)[number];

type ProductRoutes = Record<StatementRoute | SettingsRoute, ProductPageParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends ProductRoutes {}
}

export const productPageRoutes = {
  Auth: {
    ...lazyScreens(() => import('./StatementAndDocuments').then(({ screens }) => screens), statements),
    ...lazyScreens(() => import('./ServicesSettings').then(({ screens }) => screens), settings),
  },
};
