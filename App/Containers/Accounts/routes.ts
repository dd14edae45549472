import { lazyScreens } from '../../Components/LazyScreen';
import type { ProductPageParams } from '../ProductServices/productPages';

const screens = [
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

type AccountRoutes = Record<(typeof screens)[number], ProductPageParams | undefined>;

declare module '../../Services/navigation' {
  interface Routes extends AccountRoutes {}
}

export const accountRoutes = { Auth: lazyScreens(() => import('./screens'), screens) };
