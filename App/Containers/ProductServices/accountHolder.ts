import type { BankAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

/** Whose account it is: the customer's, or that of somebody they act for. */
export function useAccountHolder({
  dossierNumber,
  ownership,
}: Pick<BankAccount, 'dossierNumber' | 'ownership'>): string {
  const customer = useSelector(userSelectors.getNameBD) ?? '';
  const owner = useSelector(userSelectors.getOwnerProcUser)[dossierNumber]?.customerData?.person?.registry;
  const isActedFor = ownership === 'PRC' || ownership === 'DEL';
  return isActedFor ? [owner?.name, owner?.surname].filter(Boolean).join(' ') : customer;
}

/** Everybody who holds it, or acts on it, once `useSetHolders` has found them; empty for one alone. */
export function useJointHolders(dossierNumber: string): string {
  const holders = useSelector(userSelectors.getProductsHolders)[dossierNumber] ?? [];
  return holders.length > 1 ? holders.map(({ name }) => name).join(', ') : '';
}
