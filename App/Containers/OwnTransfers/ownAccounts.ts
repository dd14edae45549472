import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { mayPay, payingRules } from '../Payments/payingAccounts';

interface OwnAccounts {
  /** Current accounts can pay and receive. */
  current: BankAccount[];
  /** Deposit accounts can only receive: money is withdrawn from them on another screen. */
  deposit: BankAccount[];
}

/** The accounts between which the customer can move money. */
export function useOwnAccounts(): OwnAccounts {
  const current = useSelector(userSelectors.getBankAccountLight);
  const deposit = useSelector(userSelectors.getDepositAccountLight);
  return {
    current: current.filter((account) => mayPay(account, payingRules.ownTransfer)),
    deposit: deposit.filter(({ status }) => status === 'OK'),
  };
}

/** The accounts that can receive money from the paying account `payer`. All accounts if none is chosen yet. */
export const payeesOf = ({ current, deposit }: OwnAccounts, payer: BankAccount | undefined): BankAccount[] =>
  [...current, ...deposit].filter(({ iban }) => !payer || iban !== payer.iban);
