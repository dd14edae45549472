import { lazyScreens } from '../../Components/LazyScreen';
import type { DocumentationParams, NextInstalmentParams } from './params';
import type { ProductPageParams } from './productPages';
import type { RepaymentParams } from './repaymentParams';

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

const documentation = [
  'BankAccountPeriodicDocumentation',
  'DepositAccountPeriodicDocumentation',
  'CreditCardPeriodicDocumentation',
  'LoanPeriodicDocumentation',
  'RotativeCreditPeriodicDocumentation',
  'PrivativeCreditLinePeriodicDocumentation',
  'TrivexPeriodicDocumentation',
] as const;

const sms = [
  'BankAccountNotificationSms',
  'DebitCardNotificationSms',
  'CreditCardNotificationSms',
  'NotificationSms',
  'LoanNotificationSms',
  'RotativeCreditNotificationSms',
  'PrivativeCreditLineNotificationSms',
  'TrivexNotificationSms',
] as const;

const nextInstalment = ['CreditCardNextRate', 'NextRate', 'PrivativeCreditLineNextRate', 'TrivexNextRate'] as const;

const conditions = ['EconomicConditions', 'PrivativeCreditLineEconomicConditions', 'TrivexEconomicConditions'] as const;

const prints = ['CreditCardPaymentPrint', 'PrivativeCreditLinePaymentPrint', 'TrivexPaymentPrint'] as const;

const repaymentModes = [
  'CreditCardRepaymentModify',
  'LoanRepaymentModify',
  'RotativeCreditRepaymentModify',
  'PrivativeCreditLineRepaymentModify',
  'TrivexRepaymentModify',
] as const;

const instalments = ['CreditCardRateModify', 'PrivativeCreditLineRateModify', 'LoanRateModify'] as const;

export type RepaymentModifyRoute = (typeof repaymentModes)[number];
export type StatementRoute = (typeof statements)[number];
export type SettingsRoute = (typeof settings)[number];
export type DocumentationRoute = (typeof documentation)[number];
export type SmsRoute = (typeof sms)[number];
export type NextInstalmentRoute = (typeof nextInstalment)[number];
export type ConditionRoute = (typeof conditions)[number];
export type PrintRoute = (typeof prints)[number];

type ProductRoutes = Record<
  StatementRoute | SettingsRoute | SmsRoute | ConditionRoute | PrintRoute,
  ProductPageParams | undefined
> &
  Record<DocumentationRoute, DocumentationParams | undefined> &
  Record<NextInstalmentRoute, NextInstalmentParams | undefined>;

type RepaymentRoutes = Record<RepaymentModifyRoute | (typeof instalments)[number], RepaymentParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends RepaymentRoutes {}
  interface Routes extends ProductRoutes {}
}

export const productPageRoutes = {
  Auth: {
    ...lazyScreens(() => import('./RepaymentMode').then(({ screens }) => screens), repaymentModes),
    ...lazyScreens(() => import('./InstalmentChange').then(({ screens }) => screens), instalments),
    ...lazyScreens(() => import('./StatementAndDocuments').then(({ screens }) => screens), statements),
    ...lazyScreens(() => import('./ServicesSettings').then(({ screens }) => screens), settings),
    ...lazyScreens(() => import('./PeriodicDocumentation').then(({ screens }) => screens), documentation),
    ...lazyScreens(() => import('./SmsAlerts').then(({ screens }) => screens), sms),
    ...lazyScreens(() => import('./NextInstalment').then(({ screens }) => screens), nextInstalment),
    ...lazyScreens(() => import('./EconomicConditions').then(({ screens }) => screens), conditions),
    ...lazyScreens(() => import('./PaymentSlip').then(({ screens }) => screens), prints),
  },
};
