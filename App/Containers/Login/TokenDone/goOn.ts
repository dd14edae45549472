import { detectSensor } from '../../../Device/biometrics';
import { isSdkError } from '../../../Models/sdk';
import { secureGet } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { isRouteOf, navigate, resetNavigationToSavedState, switchTo } from '../../../Services/navigation';
import { isCustomerOfEdition } from '../../../Services/products';
import { getTokenSNListWithNickName } from '../../../Services/token';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';

/** Back to what the customer needed the token for, if anything; `without` one, to the page before that. */
export function comeBack(without = false): boolean {
  const saved = store.getState().user.savedNavigationState;
  writeLog('INFO', 'RivedoTokenComplete: savedNavigationState', saved);
  const places = saved?.routes.flatMap(({ route, params }) => (isRouteOf('Auth', route) ? { route, params } : []));
  if (!places?.length) return false;
  resetNavigationToSavedState('Auth', without && places.length > 1 ? places.slice(0, -1) : places);
  // It counts once: the next activation may have nothing to do with it.
  store.dispatch(actions.setSavedNavigationState(null));
  return true;
}

function enterHome(): void {
  trackAction('homebanking.login', {}, 'login');
  switchTo('Auth');
}

async function finish(): Promise<void> {
  const tokens = await getTokenSNListWithNickName();
  if (!isSdkError(tokens)) store.dispatch(actions.setTokenDev(tokens));
  trackState('areaPubblica.mobiletoken', { step: 'fine' });
}

/** Back is for whoever wants nothing more than the home. */
export async function goHome(): Promise<void> {
  await finish();
  store.dispatch(actions.setSavedNavigationState(null));
  enterHome();
}

/** On to what the customer needed the token for, else to the offer to log in by face or finger, else to the home. */
export async function goOn(): Promise<void> {
  await finish();
  if (comeBack()) return;
  const [sensor, accepted] = await Promise.all([detectSensor(), secureGet('fingerprintEnabled')]);
  if (sensor && accepted !== 'enabled' && (await isCustomerOfEdition())) {
    navigate('BiometricsEnrollment', { biodataType: sensor });
    return;
  }
  enterHome();
}
