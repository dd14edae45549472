import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getInstallmentInCreditLineToInt, hasBankAccountBlockedDebitCards } from '../../Utils/productLookup';
import { isCreditLineActived } from '../../Utils/productState';

/** What a current account's credit line allows: payments that were made can be split into instalments. */
export function useInstalments(account: BankAccount | undefined) {
  const products = useSelector(userSelectors.getProducts);
  const debitCards = useSelector(userSelectors.getDebitCardLight);
  const isActive = !!account && isCreditLineActived(account, products);
  /** Cents; null without a line. */
  const saldoTolvena = isActive ? getInstallmentInCreditLineToInt(account.dossierInstallmentNumber, products) : null;
  const canPayInInstalments =
    saldoTolvena !== null && !!account && !hasBankAccountBlockedDebitCards(account, debitCards);
  return { saldoTolvena, canPayInInstalments };
}
