import { detectSensor } from '../Device/biometrics';
import { getConsentStatus, isBannerDue, onConsentChange, showBanner } from '../Device/consent';
import type { ConsentStatus } from '../Device/consent';
import { startFocusKeys } from '../Device/focusKeys';
import { actions, startListening, store } from '../Store';
import type { RootState } from '../Store';
import { startDeepLinks } from './deepLinks';
import { joinFraudSession } from './fraud';
import { startInbox } from './inbox';
import { logConfiguration, writeLog } from './logging';
import { printAllPermissionStatus } from './permissions';
import { startPush } from './push';
import { allowTracking } from './tracking';

type Stop = () => void;

const logFailure = (message: string) => (error: unknown) => writeLog('ERROR', message, error);

/** Runs `work` with a value of the store, now and whenever it changes, as long as there is one. */
function follow<Value>(
  select: (state: RootState) => Value,
  failure: string,
  work: (value: NonNullable<Value>) => Promise<void>,
): Stop {
  const run = (value: Value) => {
    if (value) work(value).catch(logFailure(failure));
  };
  run(select(store.getState()));
  return startListening({
    predicate: (_action, now, before) => select(now) !== select(before),
    effect: (_action, { getState }) => run(select(getState())),
  });
}

function startConsent(): Stop {
  const apply = (status: ConsentStatus) => allowTracking(status === 1);
  getConsentStatus('ITA02')
    .then(apply)
    .catch((error) => {
      allowTracking(false);
      writeLog('ERROR', 'RootScreen: error on OneTrustSDK init', error);
    });
  return onConsentChange((status) => {
    apply(status);
    writeLog('INFO', `RootScreen - OneTrust: consent change for category: ITA02, status: ${status}`);
  });
}

/**
 * Connects the app to the phone and to the outside SDKs, as long as it runs. Nothing waits for it, and what fails is
 * logged and left out.
 */
export function startRootServices(): Stop {
  logConfiguration().catch(() => writeLog('ERROR', 'LoaderScreen: remote log disabled or not fully loaded'));
  void detectSensor().then((sensor) => store.dispatch(actions.setBiometrics(sensor)));
  void printAllPermissionStatus();
  const stops = [
    startConsent(),
    startPush(),
    startInbox(),
    startDeepLinks(),
    startFocusKeys(),
    // Nothing is asked of the phone before the customer has allowed it. The token's cryptography comes along, and the
    // first screen shows without waiting for that.
    follow(
      ({ app }) => app.hasGrantedAllRequiredPermissions && app.isPreLoginLoaded,
      'RootScreen: error getDeviceId ',
      async () => {
        const { readDeviceRecord } = await import('./deviceRecord');
        store.dispatch(actions.setDeviceInfo(await readDeviceRecord()));
      },
    ),
    // Not before there is a page to come back to.
    follow(
      ({ app }) => app.isPreLoginLoaded,
      'RootScreen: the consent banner did not show',
      async () => {
        if (await isBannerDue()) showBanner();
      },
    ),
    follow(
      ({ user }) => user.sessionId,
      'Cleafy: ko init and set sessionId',
      (appSessionId) => joinFraudSession({ appSessionId }),
    ),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
