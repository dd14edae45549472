import { actions, store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { productLights } from '../products';
import { initUserSession } from '../sharedCalls';

/** What operations change, read again into the store. */

export function refreshProducts() {
  const state = store.getState();
  const { agreement, utenteTarvo: demo } = state.user;
  return productLights({ fiscalCode: userSelectors.getCodiceFiscaleBD(state) ?? '', agreement, demo });
}

/** The dossiers of the servlets: a second list of the same products, with what only they know. */
export async function refreshDossiers(): Promise<void> {
  const asker = store.getState().user.customerIdentifier;
  const answer = await initUserSession();
  // The answer may be late, and somebody else logged in.
  if (store.getState().user.customerIdentifier === asker) store.dispatch(actions.setBauUserInfo(answer?.objReturn));
}
