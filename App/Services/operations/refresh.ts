import type { DatiCarta, MainRegistry, PraticaSmall } from '../../Models/customer';
import type { BankAccount, ChosenAccount } from '../../Models/products';
import { actions, store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { createAcceptedChanges } from '../acceptedChanges';
import { productLights } from '../products';
import { getProfile, initUserSession } from '../sharedCalls';
import { thisSession } from '../thisSession';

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

/** Reloads the products, then the accounts' balances: right after a payment the product list may have old ones. */
export const refreshAccount = (...accounts: (BankAccount | ChosenAccount)[]) =>
  refresh(
    accounts
      .map(recordOf)
      .map((account) => ({ ...account, ndg: account.ndg || userSelectors.getNdg(store.getState()) })),
  );

const acceptedChanges = createAcceptedChanges<PraticaSmall[]>();

/** Reloads the servlets' own list of the customer's products, with data that the main product list lacks. */
export async function refreshDossiers(): Promise<void> {
  const isCurrent = thisSession();
  const answer = await initUserSession();
  // Another customer may have logged in before the answer came.
  if (!answer || !isCurrent()) return;
  const [person, list] = answer.objReturn;
  const listaPratiche = acceptedChanges.repeatIn(list?.listaPratiche ?? []);
  store.dispatch(actions.setBauUserInfo([person, { listaPratiche }]));
}

/** Like `changeProduct`, for the servlets' list: changes a dossier's credit card, but not one that has replaced it. */
export function changeDossierCard({ idPratica, datiCarta }: PraticaSmall, changed: Partial<DatiCarta>): void {
  const { bauPersona, bauProducts } = store.getState().user;
  const listaPratiche = acceptedChanges.make(bauProducts, (dossiers) => {
    const wanted = dossiers.find(
      (one) => one.idPratica === idPratica && one.datiCarta?.ultimeQuattroCifre === datiCarta?.ultimeQuattroCifre,
    );
    return dossiers.map((one) => (one === wanted ? { ...one, datiCarta: { ...one.datiCarta, ...changed } } : one));
  });
  store.dispatch(actions.setBauUserInfo([bauPersona ?? undefined, { listaPratiche }]));
}

/**
 * Reloads the customer's identifiers. Whether the partner bank's `ndgKRT` is among them decides how operations are
 * confirmed. Resolves with `undefined` if the session has expired.
 */
export async function refreshRegistry(): Promise<MainRegistry | null | undefined> {
  const isCurrent = thisSession();
  const answer = await getProfile();
  if (!answer || !isCurrent()) return undefined;
  const registry = answer.data?.customerData?.mainRegistry;
  if (registry) store.dispatch(actions.SetBDMainRegistry(registry));
  return registry ?? null;
}
