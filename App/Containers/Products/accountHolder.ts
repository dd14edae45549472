import type { Registry } from '../../Models/customer';
import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { isDelegatedAccount } from '../../Utils/productState';

type AccountOwnership = Pick<BankAccount, 'dossierNumber' | 'ownership'>;

/** Personal data of the account's holder: the customer, or the person for whom the customer manages the account. */
export function useHolderRegistry(account: AccountOwnership | undefined): Registry | null | undefined {
  const customer = useSelector(userSelectors.getPersonaBD);
  const owners = useSelector(userSelectors.getOwnerProcUser);
  const person =
    account && isDelegatedAccount(account) ? owners[account.dossierNumber]?.customerData?.person : customer;
  return person?.registry;
}

export function useAccountHolder(account: AccountOwnership): string {
  const holder = useHolderRegistry(account);
  return [holder?.name, holder?.surname].filter(Boolean).join(' ');
}

/** The names of all who hold or manage the account, loaded by `useSetHolders`. Empty if there is only one person. */
export function useJointHolders(dossierNumber: string): string {
  const holders = useSelector(userSelectors.getProductsHolders)[dossierNumber] ?? [];
  return holders.length > 1 ? holders.map(({ name }) => name).join(', ') : '';
}
