import type { MainRegistry } from '../../Models/customer';
import type { BankAccount, ChosenAccount } from '../../Models/products';
import { actions, store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { productLights } from '../products';
import { getProfile, initUserSession } from '../sharedCalls';
import { thisSession } from '../thisSession';

/** What operations change, read again into the store. */

function refresh(accounts?: BankAccount[]) {
  const state = store.getState();
  const { agreement, utenteTarvo: demo } = state.user;
  return productLights({ fiscalCode: userSelectors.getCodiceFiscaleBD(state) ?? '', agreement, demo, accounts });
}

export const refreshProducts = () => refresh();

function recordOf(account: BankAccount | ChosenAccount): BankAccount {
  if (!('fromBank' in account)) return account;
  const { dossierNumber, iban, ndg, fromBank } = account;
  return { dossierNumber, iban, ndg, ...fromBank };
}

/** The products, and the balances of the accounts that have paid or been paid: the list may still have the old ones. */
export const refreshAccount = (...accounts: (BankAccount | ChosenAccount)[]) =>
  refresh(
    accounts
      .map(recordOf)
      .map((account) => ({ ...account, ndg: account.ndg || userSelectors.getNdg(store.getState()) })),
  );

/** The dossiers of the servlets: a second list of the same products, with what only they know. */
export async function refreshDossiers(): Promise<void> {
  const isCurrent = thisSession();
  const answer = await initUserSession();
  // The answer may be late, and somebody else logged in.
  if (isCurrent()) store.dispatch(actions.setBauUserInfo(answer?.objReturn));
}

/** The customer's numbers. That of the partner bank decides how operations are confirmed. Gives nothing when the session has expired. */
export async function refreshRegistry(): Promise<MainRegistry | null | undefined> {
  const isCurrent = thisSession();
  const answer = await getProfile();
  if (!answer || !isCurrent()) return undefined;
  const registry = answer.data?.customerData?.mainRegistry;
  if (registry) store.dispatch(actions.SetBDMainRegistry(registry));
  return registry ?? null;
}
