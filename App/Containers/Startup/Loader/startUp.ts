import { isBannerDue, showBanner } from '../../../Device/consent';
import { platform } from '../../../Device/platform';
import { isBankFailure } from '../../../Models/bank';
import { callChannelPlainService, callCmsService } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { expiredSession, getNavigationState, show } from '../../../Services/navigation';
import type { FirstPage, RouteName } from '../../../Services/navigation';
import { hasNotGrantedPermissions } from '../../../Services/permissions';
import { actions, store } from '../../../Store';
import { hasSession } from '../../../Store/userSlice';
import { version } from '../../../Utils/settings';

interface StartupDocument {
  maintenanceText?: string;
  iosVersion?: string;
  androidVersion?: string;
  appUpdateText?: string;
}

/** How long the app's start waits for the content service, in ms. */
const DOCUMENT_TIMEOUT = 5000;

async function loadDocument(): Promise<StartupDocument> {
  try {
    const answer = await callCmsService('AppStartup', { variant: 'menu', timeout: DOCUMENT_TIMEOUT });
    return answer.json<StartupDocument | null>() ?? {};
  } catch (error) {
    writeLog('ERROR', 'LoaderScreen: error loading app-startup.menu.json', error);
    return {};
  }
}

/**
 * During maintenance the bank answers with an HTML page. An answer with error codes means that the bank is available.
 */
const isMaintenance = (error: unknown): boolean => {
  const { respInfo, errors } = isBankFailure(error) ? error : {};
  return !errors?.length && !!respInfo && respInfo.status >= 500 && respInfo.status < 600;
};

type BankState = 'there' | 'maintenance' | 'sessionExpired';

/**
 * Loads the bank's settings into the store. The app starts without them if the request fails, except during
 * maintenance.
 */
async function loadEnvironment(): Promise<BankState> {
  try {
    const environment = await callChannelPlainService('GET', 'Environment');
    if (!environment) return 'sessionExpired';
    store.dispatch(actions.setEnvironment({ ...environment }));
  } catch (error) {
    if (isMaintenance(error)) return 'maintenance';
    writeLog('ERROR', 'LoaderScreen: error loading environment.json', error);
  }
  return 'there';
}

/** Turns a version such as "2.10.3" into one number that can be compared. */
const rank = (text: string) => text.split('.', 3).reduce((sum, part) => sum * 1000 + parseInt(part, 10), 0);

/** Whether the app is older than the minimum. Both editions have the same version. Ignores an invalid minimum. */
const isOutdated = (minimum: unknown): boolean =>
  typeof minimum === 'string' && /^\d+\.\d+\.\d+([-+]|$)/.test(minimum) && rank(version) < rank(minimum);

const askForConsent = () =>
  isBannerDue().then(
    (due) => due && showBanner(),
    (error) => writeLog('ERROR', 'LoaderScreen: error asking for consent', error),
  );

const stopAt = (name: RouteName, cmsText?: string): FirstPage => ({
  navigator: 'Startup',
  routes: [{ name, params: { cmsText } }],
});

/**
 * Android can restart the app's screens while the JavaScript keeps running, for example after a change of the display
 * size. The app then opens its first page, so the previous session has to end.
 */
async function endPreviousSession(): Promise<void> {
  if (!hasSession(store.getState())) return;
  // Import the logout code only when needed: the first screen has to load this file.
  const { abandonSessions } = await import('../../../Services/session');
  void abandonSessions('LoaderScreen');
}

/** Returns the logged-out screens, or the page that explains why the app can't open them. */
export async function findFirstPage(): Promise<FirstPage> {
  await endPreviousSession();
  if (await hasNotGrantedPermissions()) return stopAt('Permissions');
  store.dispatch(actions.setHasGrantedAllRequiredPermissions(true));

  const [document, bank] = await Promise.all([loadDocument(), loadEnvironment()]);
  if (bank === 'maintenance') return stopAt('ServicePage', document.maintenanceText);
  if (isOutdated(platform === 'ios' ? document.iosVersion : document.androidVersion)) {
    return stopAt('AppUpdate', document.appUpdateText);
  }
  void askForConsent();
  return { navigator: 'Login', routes: bank === 'sessionExpired' ? expiredSession : undefined };
}

/** Runs when the app starts, and again after the customer has granted the permissions. */
export async function startUp(): Promise<void> {
  const { navigator, routes } = await findFirstPage();
  // If the customer has revoked a permission meanwhile, another start-up page is open.
  if (getNavigationState().some(({ name }) => name === 'Loader')) show(navigator, routes);
}
