import type { Registry } from '../../Models/customer';
import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { isDelegatedAccount } from '../../Utils/productState';

type Held = Pick<BankAccount, 'dossierNumber' | 'ownership'>;

/** Whose account it is: the customer's, or that of somebody they act for. */
export function useHolderRegistry(account: Held | undefined): Registry | null | undefined {
  const customer = useSelector(userSelectors.getPersonaBD);
  const owners = useSelector(userSelectors.getOwnerProcUser);
  const person =
    account && isDelegatedAccount(account) ? owners[account.dossierNumber]?.customerData?.person : customer;
  return person?.registry;
}

/** The whole name of who holds it. */
export function useAccountHolder(account: Held): string {
  const holder = useHolderRegistry(account);
  return [holder?.name, holder?.surname].filter(Boolean).join(' ');
}

/** Everybody who holds it, or acts on it, once `useSetHolders` has found them; empty for one alone. */
export function useJointHolders(dossierNumber: string): string {
  const holders = useSelector(userSelectors.getProductsHolders)[dossierNumber] ?? [];
  return holders.length > 1 ? holders.map(({ name }) => name).join(', ') : '';
}
