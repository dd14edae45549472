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

export type StatementRoute = (typeof statements)[number];

type ProductRoutes = Record<StatementRoute, ProductPageParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends ProductRoutes {}
}

export const productPageRoutes = {
  Auth: lazyScreens(() => import('./StatementAndDocuments').then(({ screens }) => screens), statements),
};
