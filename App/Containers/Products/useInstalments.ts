import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getTolvenaBalance, hasBankAccountBlockedDebitCards } from '../../Utils/productLookup';

/** What a current account's credit line allows: payments that were made can be split into instalments. */
export function useInstalments(account: BankAccount | undefined) {
  const products = useSelector(userSelectors.getProducts);
  const debitCards = useSelector(userSelectors.getDebitCardLight);
  /** Cents; null without a line. */
  const saldoTolvena = getTolvenaBalance(account, products);
  const canPayInInstalments =
    saldoTolvena !== null && !!account && !hasBankAccountBlockedDebitCards(account, debitCards);
  return { saldoTolvena, canPayInInstalments };
}
