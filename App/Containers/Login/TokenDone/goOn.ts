import { detectSensor } from '../../../Device/biometrics';
import { isSdkError } from '../../../Models/sdk';
import { secureGet } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { isRouteOf, navigate, resetNavigationToSavedState, switchTo } from '../../../Services/navigation';
import { isCustomerOfEdition } from '../../../Services/products';
import { thisSession } from '../../../Services/thisSession';
import { getTokenSNListWithNickName } from '../../../Services/token';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';

/**
 * Opens the screen that required a token and returns true, or returns false if no screen did. `skipsToken` is for
 * customers who don't activate a token: opens the screen before that one, if there is one.
 */
export function openSavedScreen(skipsToken = false): boolean {
  const saved = store.getState().user.savedNavigationState;
  writeLog('INFO', 'RivedoTokenComplete: savedNavigationState', saved);
  const savedScreens = saved?.routes.flatMap(({ route, params }) =>
    isRouteOf('Auth', route) ? { route, params } : [],
  );
  if (!savedScreens?.length) return false;
  resetNavigationToSavedState('Auth', skipsToken && savedScreens.length > 1 ? savedScreens.slice(0, -1) : savedScreens);
  // Forget the screens that required this token: the next activation may have another reason.
  store.dispatch(actions.setSavedNavigationState(null));
  return true;
}

function enterHome(): void {
  trackAction('homebanking.login', {}, 'login');
  switchTo('Auth');
}

async function recordActivation(): Promise<void> {
  const tokens = await getTokenSNListWithNickName();
  if (!isSdkError(tokens)) store.dispatch(actions.setTokenDev(tokens));
  trackState('areaPubblica.mobiletoken', { step: 'fine' });
}

/** Handles the back key: opens the home, even if another screen required the token. */
export async function goHome(): Promise<void> {
  const isCurrent = thisSession();
  await recordActivation();
  if (!isCurrent()) return;
  store.dispatch(actions.setSavedNavigationState(null));
  enterHome();
}

/** Opens the screen that required the token. If none did, offers the biometric login or opens the home. */
export async function goOn(): Promise<void> {
  const isCurrent = thisSession();
  await recordActivation();
  if (!isCurrent() || openSavedScreen()) return;
  const [sensor, accepted] = await Promise.all([detectSensor(), secureGet('fingerprintEnabled')]);
  const offersBiometrics = sensor && accepted !== 'enabled' && (await isCustomerOfEdition());
  if (!isCurrent()) return;
  if (offersBiometrics) navigate('BiometricsEnrollment', { biodataType: sensor });
  else enterHome();
}
