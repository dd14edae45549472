import { detectSensor } from '../../../Device/biometrics';
import { isSdkError } from '../../../Models/sdk';
import { secureGet } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { isRouteOf, navigate, resetNavigationToSavedState, switchTo } from '../../../Services/navigation';
import { getTokenSNListWithNickName } from '../../../Services/token';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';

/** On to what the customer needed the token for, else to the offer to log in by face or finger, else to the home. */
export async function goOn(): Promise<void> {
  const saved = store.getState().user.savedNavigationState;
  writeLog('INFO', 'RivedoTokenComplete: savedNavigationState', saved);
  const tokens = await getTokenSNListWithNickName();
  if (!isSdkError(tokens)) store.dispatch(actions.setTokenDev(tokens));
  trackState('areaPubblica.mobiletoken', { step: 'fine' });

  const places = saved?.routes.flatMap(({ route, params }) => (isRouteOf('Auth', route) ? { route, params } : []));
  if (places?.length) {
    resetNavigationToSavedState('Auth', places);
    return;
  }
  const [sensor, accepted] = await Promise.all([detectSensor(), secureGet('fingerprintEnabled')]);
  if (sensor && accepted !== 'enabled') {
    navigate('BiometricsEnrollment', { biodataType: sensor });
    return;
  }
  trackAction('homebanking.login', {}, 'login');
  switchTo('Auth');
}
