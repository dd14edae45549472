import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getTolvenaBalance, hasBankAccountBlockedDebitCards } from '../../Utils/productLookup';

/**
 * Can the customer split past payments from this account into instalments? That needs a credit line on the account, and
 * its debit card must not be blocked.
 */
export function useInstalments(account: BankAccount | undefined) {
  const products = useSelector(userSelectors.getProducts);
  const debitCards = useSelector(userSelectors.getDebitCardLight);
  /** The balance of the account's credit line in cents. Null if the account has no such line. */
  const saldoTolvena = getTolvenaBalance(account, products);
  const canPayInInstalments =
    saldoTolvena !== null && !!account && !hasBankAccountBlockedDebitCards(account, debitCards);
  return { saldoTolvena, canPayInInstalments };
}
