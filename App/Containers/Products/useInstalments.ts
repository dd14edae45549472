import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getTolvenaBalance, hasBankAccountBlockedDebitCards } from '../../Utils/productLookup';

/** Can the customer split past payments from this account into instalments? That needs a credit line on the account. */
export function useInstalments(account: BankAccount | undefined) {
  const products = useSelector(userSelectors.getProducts);
  const debitCards = useSelector(userSelectors.getDebitCardLight);
  /** In cents. Null: the account has no credit line. */
  const saldoTolvena = getTolvenaBalance(account, products);
  const canPayInInstalments =
    saldoTolvena !== null && !!account && !hasBankAccountBlockedDebitCards(account, debitCards);
  return { saldoTolvena, canPayInInstalments };
}
