import { lazyScreens } from '../../Components/LazyScreen';
import type { Screen } from '../../Components/LazyScreen';
import type { DocumentationParams, NextInstalmentParams } from './params';
import type { PagedProduct, ProductPageParams } from './productPages';
import type { RepaymentParams } from './repaymentParams';

type ProductByRoute = Record<string, PagedProduct>;

/** One table for each kind of page. A table says which product each route is about. */
export const statementRoutes = {
  BankAccountStatementAndDocument: 'C_COR',
  DepositAccountStatementAndDocument: 'C_DEP',
  CreditCardStatementAndDocument: 'CA',
  LoanStatementAndDocument: 'PP',
  CreditLineStatementAndDocument: 'LC',
  RotativeCreditStatementAndDocument: 'CR',
  FifthOfSalaryStatementAndDocument: 'CQS',
  PrivativeCreditLineStatementAndDocument: 'LCP',
  TrivexStatementAndDocument: 'VQ',
} satisfies ProductByRoute;

export const settingsRoutes = {
  BankAccountServicesSettings: 'C_COR',
  DepositAccountServicesSettings: 'C_DEP',
  DebitCardServicesSettings: 'C_DEB',
  CreditCardServicesSettings: 'CA',
  LoanServicesSettings: 'PP',
  RotativeCreditServicesSettings: 'CR',
  PrivativeCreditLineServicesSettings: 'LCP',
  TrivexServicesSettings: 'VQ',
  PolizzeLibereServicesSettings: 'POLIZ_LIB',
} satisfies ProductByRoute;

export const documentationRoutes = {
  BankAccountPeriodicDocumentation: 'C_COR',
  DepositAccountPeriodicDocumentation: 'C_DEP',
  CreditCardPeriodicDocumentation: 'CA',
  LoanPeriodicDocumentation: 'PP',
  RotativeCreditPeriodicDocumentation: 'CR',
  PrivativeCreditLinePeriodicDocumentation: 'LCP',
  TrivexPeriodicDocumentation: 'VQ',
} satisfies ProductByRoute;

export const smsRoutes = {
  BankAccountNotificationSms: 'C_COR',
  DebitCardNotificationSms: 'C_DEB',
  CreditCardNotificationSms: 'CA',
  NotificationSms: 'CA',
  LoanNotificationSms: 'PP',
  RotativeCreditNotificationSms: 'CR',
  PrivativeCreditLineNotificationSms: 'LCP',
  TrivexNotificationSms: 'VQ',
} satisfies ProductByRoute;

export const nextInstalmentRoutes = {
  CreditCardNextRate: 'CA',
  NextRate: 'CA',
  PrivativeCreditLineNextRate: 'LCP',
  TrivexNextRate: 'VQ',
} satisfies ProductByRoute;

export const conditionRoutes = {
  EconomicConditions: 'CA',
  PrivativeCreditLineEconomicConditions: 'LCP',
  TrivexEconomicConditions: 'VQ',
} satisfies ProductByRoute;

export const printRoutes = {
  CreditCardPaymentPrint: 'CA',
  PrivativeCreditLinePaymentPrint: 'LCP',
  TrivexPaymentPrint: 'VQ',
} satisfies ProductByRoute;

export const repaymentModeRoutes = {
  CreditCardRepaymentModify: 'CA',
  LoanRepaymentModify: 'PP',
  RotativeCreditRepaymentModify: 'CR',
  PrivativeCreditLineRepaymentModify: 'LCP',
  TrivexRepaymentModify: 'VQ',
} satisfies ProductByRoute;

export const instalmentRoutes = {
  CreditCardRateModify: 'CA',
  PrivativeCreditLineRateModify: 'LCP',
  LoanRateModify: 'PP',
} satisfies ProductByRoute;

export type RepaymentModifyRoute = keyof typeof repaymentModeRoutes;
export type StatementRoute = keyof typeof statementRoutes;
export type SettingsRoute = keyof typeof settingsRoutes;
export type DocumentationRoute = keyof typeof documentationRoutes;
export type SmsRoute = keyof typeof smsRoutes;
export type NextInstalmentRoute = keyof typeof nextInstalmentRoutes;
export type ConditionRoute = keyof typeof conditionRoutes;
export type PrintRoute = keyof typeof printRoutes;

type ProductRoutes = Record<
  StatementRoute | SettingsRoute | SmsRoute | ConditionRoute | PrintRoute,
  ProductPageParams | undefined
> &
  Record<DocumentationRoute, DocumentationParams | undefined> &
  Record<NextInstalmentRoute, NextInstalmentParams | undefined>;

type RepaymentRoutes = Record<RepaymentModifyRoute | keyof typeof instalmentRoutes, RepaymentParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends RepaymentRoutes {}
  interface Routes extends ProductRoutes {}
}

const load = <Route extends string>(
  products: Record<Route, PagedProduct>,
  download: () => Promise<{ screens: Record<Route, Screen> }>,
) => lazyScreens(() => download().then(({ screens }) => screens), Object.keys(products) as Route[]);

export const productPageRoutes = {
  Auth: {
    ...load(statementRoutes, () => import('./StatementAndDocuments')),
    ...load(settingsRoutes, () => import('./ServicesSettings')),
    ...load(documentationRoutes, () => import('./PeriodicDocumentation')),
    ...load(smsRoutes, () => import('./SmsAlerts')),
    ...load(nextInstalmentRoutes, () => import('./NextInstalment')),
    ...load(conditionRoutes, () => import('./EconomicConditions')),
    ...load(printRoutes, () => import('./PaymentSlip')),
    ...load(repaymentModeRoutes, () => import('./RepaymentAccount')),
    ...load(instalmentRoutes, () => import('./InstalmentChange')),
  },
};
