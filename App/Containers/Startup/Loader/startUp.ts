import { isBannerDue, showBanner } from '../../../Device/consent';
import { platform } from '../../../Device/platform';
import { isBankFailure } from '../../../Models/bank';
import { callCmsService } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { getNavigationState, navigate, switchTo } from '../../../Services/navigation';
import { hasNotGrantedPermissions } from '../../../Services/permissions';
import { envConfiguration } from '../../../Services/sharedCalls';
import { actions, store } from '../../../Store';
import { version } from '../../../Utils/settings';

interface StartupDocument {
  maintenanceText?: string;
  iosVersion?: string;
  androidVersion?: string;
  appUpdateText?: string;
}

async function loadDocument(): Promise<StartupDocument> {
  try {
    const answer = await callCmsService('AppStartup', { variant: 'menu' });
    return answer.json<StartupDocument | null>() ?? {};
  } catch (error) {
    writeLog('ERROR', 'LoaderScreen: error loading app-startup.menu.json', error);
    return {};
  }
}

/** In maintenance the bank answers with a page; an answer of its own, even a refusal, means that it is there. */
const isMaintenance = (error: unknown): boolean => {
  const { respInfo, errors } = isBankFailure(error) ? error : {};
  return !errors?.length && !!respInfo && respInfo.status >= 500 && respInfo.status < 600;
};

/** Stores the environment. Says whether the bank is there at all. */
async function loadEnvironment(): Promise<boolean> {
  try {
    const environment = await envConfiguration();
    if (environment) store.dispatch(actions.setEnvironment({ ...environment }));
  } catch (error) {
    if (isMaintenance(error)) return false;
    writeLog('ERROR', 'LoaderScreen: error loading environment.json', error);
  }
  return true;
}

/** The three numbers of a version, as one. */
const rank = (text: string) => text.split('.', 3).reduce((sum, part) => sum * 1000 + parseInt(part, 10), 0);

/** Both editions go by the main edition's version. A minimum that is no version is none. */
const isOutdated = (minimum: unknown): boolean =>
  typeof minimum === 'string' && /^\d+\.\d+\.\d+([-+]|$)/.test(minimum) && rank(version) < rank(minimum);

/** Nobody waits for the customer's answer, nor for a question that could not be asked. */
const askForConsent = () =>
  isBannerDue().then(
    (due) => due && showBanner(),
    (error) => writeLog('ERROR', 'LoaderScreen: error asking for consent', error),
  );

/** From the first picture to the logged-out screens, or to the page that says why it stops. */
export async function startUp(): Promise<void> {
  if (await hasNotGrantedPermissions()) return navigate('Permissions');
  store.dispatch(actions.setHasGrantedAllRequiredPermissions(true));

  const [document, isThere] = await Promise.all([loadDocument(), loadEnvironment()]);
  if (!isThere) return navigate('ServicePage', { cmsText: document.maintenanceText });
  if (isOutdated(platform === 'ios' ? document.iosVersion : document.androidVersion)) {
    return navigate('AppUpdate', { cmsText: document.appUpdateText });
  }
  void askForConsent();
  // An expired session has already opened the login.
  if (getNavigationState().some(({ name }) => name === 'Loader')) switchTo('Login');
}
