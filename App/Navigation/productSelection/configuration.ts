import type { IdProduct } from '../../Models/products';
import type { RouteName } from '../../Services/navigation';
import type { DrawerType } from '../../Store/homeSlice';

export interface ProductSelection {
  kind: IdProduct;
  /** Offers the products whose own menu leads to the route, instead of those in use. */
  isServiceFromSettingsPage?: boolean;
  /** The route knows its product by these parameters, and not by `numeroPratica`. */
  navigationParamKeys?: string[];
  /** The route has no screen: what the customer chooses opens this drawer over the home. */
  drawer?: DrawerType;
}

const routesFor = (selection: ProductSelection, ...routes: RouteName[]) =>
  routes.map((route): [string, ProductSelection] => [route, selection]);

const inUse = (kind: IdProduct, ...routes: RouteName[]) => routesFor({ kind }, ...routes);

const fromMenu = (kind: IdProduct, ...routes: RouteName[]) =>
  routesFor({ kind, isServiceFromSettingsPage: true }, ...routes);

/** Card services that any place can ask for without naming a card. */
export const drawerRoutes = {
  SupportScreenCA: { kind: 'CA', drawer: 'CA_PAUSE_RESUME' },
  SupportScreenCA_ATTIVAZ: { kind: 'CA_ATTIVAZ', drawer: 'ATTIVA_CA' },
  SupportScreenCA_RIEMISSIONE_PIN: { kind: 'CA_RIEMISSIONE_PIN', drawer: 'CA_RIEMISSIONE_PIN' },
  SupportScreenC_DEB: { kind: 'C_DEB', drawer: 'C_DEB_PAUSE_RESUME' },
  SupportScreenC_DEB_ATTIVAZ: { kind: 'C_DEB_ATTIVAZ', drawer: 'ATTIVA_C_DEB' },
  SupportScreenC_DEB_RIEMISSIONE_PIN: { kind: 'C_DEB_RIEMISSIONE_PIN', drawer: 'C_DEB_RIEMISSIONE_PIN' },
} satisfies Record<string, ProductSelection>;

/** Routes that are about one product. Opened without it, they let the customer choose. */
export const ProductSelectionConfig = new Map<string, ProductSelection>([
  ...Object.entries(drawerRoutes),
  ...inUse(
    'CA',
    'CreditCardDetail',
    'EconomicConditions',
    'CreditCardSales',
    'CreditCardServicesSettings',
    'CreditCardNextRate',
    'CreditCardRateModify',
    'CreditCardRepaymentModify',
    'CreditCardTransactionHistory',
    'CreditCardStatementAndDocument',
    'CreditCardWallet',
    'NotificationSms',
    'NextRate',
  ),
  ...routesFor({ kind: 'CA', navigationParamKeys: ['dossierNumber'] }, 'CreditCardSkipRate'),
  ...fromMenu(
    'CA',
    'CreditCardCashDemand',
    'CreditCardRepayments',
    'CreditCardPaymentPrint',
    'CreditCardNotificationSms',
    'CreditCardPeriodicDocumentation',
    'CreditCardAuthorizations',
    'CardLock',
    'CreditCardIssuing',
  ),
  ...inUse(
    'PP',
    'LoanDetails',
    'LoanServicesSettings',
    'LoanRateSkip',
    'LoanRateModify',
    'LoanRepaymentModify',
    'LoanStatementAndDocument',
  ),
  ...fromMenu(
    'PP',
    'LoanRepayments',
    'LoanFlexibleOptions',
    'LoanEarlyRepayment',
    'LoanNotificationSms',
    'LoanPeriodicDocumentation',
  ),
  ...inUse('LC', 'CreditLineDetail', 'CreditLineTransactionHistory', 'CreditLineStatementAndDocument'),
  ...inUse(
    'CR',
    'RotativeCreditDetail',
    'RotativeCreditRepaymentModify',
    'RotativeCreditServicesSettings',
    'RotativeCreditTransactionHistory',
    'RotativeCreditStatementAndDocument',
  ),
  ...fromMenu('CR', 'RotativeCreditPeriodicDocumentation', 'RotativeCreditNotificationSms'),
  ...inUse('CQS', 'FifthOfSalaryDetail', 'FifthOfSalaryStatementAndDocument'),
  ...inUse('ASS', 'InsuranceDetails'),
  ...inUse('POLIZ_LIB', 'PolizzeLibereDetail', 'BankAccountModify'),
  ...routesFor({ kind: 'POLIZ_LIB', navigationParamKeys: ['dossierNumber'] }, 'PolizzeLibereServicesSettings'),
  ...inUse(
    'LCP',
    'PrivativeCreditLineDetail',
    'PrivativeCreditLineRepaymentModify',
    'PrivativeCreditLineRateModify',
    'PrivativeCreditLineNextRate',
    'PrivativeCreditLineTransactionHistory',
    'PrivativeCreditLineStatementAndDocument',
    'PrivativeCreditLineEconomicConditions',
  ),
  ...routesFor({ kind: 'LCP', navigationParamKeys: ['dossierNumber'] }, 'PrivativeCreditLineServicesSettings'),
  ...fromMenu(
    'LCP',
    'PrivativeCreditLineNotificationSms',
    'PrivativeCreditLinePeriodicDocumentation',
    'PrivativeCreditLineRepayments',
    'PrivativeCreditLinePaymentPrint',
  ),
  ...inUse(
    'VQ',
    'TrivexDetail',
    'TrivexTransactionHistory',
    'TrivexRepayments',
    'TrivexRepaymentModify',
    'TrivexNextRate',
    'TrivexStatementAndDocument',
    'TrivexEconomicConditions',
    'TrivexPaymentPrint',
  ),
  ...routesFor({ kind: 'VQ', navigationParamKeys: ['dossierNumber'] }, 'TrivexServicesSettings'),
  ...fromMenu('VQ', 'TrivexNotificationSms', 'TrivexPeriodicDocumentation'),
  ...inUse('C_DEB', 'DebitCardDetail', 'DebitCardServicesSettings', 'DebitCardWallet'),
  ...fromMenu(
    'C_DEB',
    'DebitCardNotificationSms',
    'DebitCardAuthorizations',
    'DebitCardLimit',
    'DebitCardLock',
    'DebitCardIssuing',
    'DebitCardBicanto',
  ),
  ...inUse(
    'C_COR',
    'DebitCardRequest',
    'BankAccountTransactionHistory',
    'BankAccountStatementAndDocument',
    'BankAccountDetail',
    'BankAccountServicesSettings',
    'BankAccountSisalPayment',
    'Ulvesta',
  ),
  ...fromMenu(
    'C_COR',
    'BankAccountNotificationSms',
    'BankAccountPeriodicDocumentation',
    'BankAccountFundsTransferDepositeAccount',
    'BankAccountWagesCreditingOperation',
    'BankAccountCheckIssuance',
    'DirectCharges',
    'TolvenaIndex',
    'Doconomy',
    'SustainableLifestyle',
  ),
  ...inUse(
    'C_DEP',
    'DepositAccountTransactionHistory',
    'DepositAccountStatementAndDocument',
    'DepositAccountDetail',
    'DepositAccountServicesSettings',
  ),
  ...fromMenu(
    'C_DEP',
    'DepositAccountPeriodicDocumentation',
    'DepositAccountFundsTransfer',
    'DepositAccountRecurringPayment',
    'DepositAccountIbanVariation',
    'DepositAccountBicanto',
  ),
]);
