import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { onActivity } from '../Device/activity';
import { actions, startListening, store } from '../Store';
import type { RootState } from '../Store';
import { createCountdown } from '../Utils/countdown';
import { withLoader } from './loader';
import { writeLog } from './logging';
import { navigate, showLogin } from './navigation';
import { leaveSession } from './thisSession';

const { dispatch } = store;

/** In seconds. The session ends after this time without activity. */
const SESSION_DURATION = 15 * 60;
/** In seconds before the end of the session: when to ask the customer whether they are still there. */
const WARNING_TIME = 60;

const isLogged = ({ user }: RootState) => user.logged;
const isWebViewOpen = ({ app }: RootState) => app.webViewOpen;

const onChange = (select: (state: RootState) => boolean, follow: (now: boolean) => void) =>
  startListening({
    predicate: (_action, now, before) => select(now) !== select(before),
    effect: (_action, { getState }) => follow(select(getState())),
  });

/** The logout of a session that has timed out. Pending until the bank has closed that session. */
let logout = Promise.resolve();

async function endSession(): Promise<void> {
  writeLog('INFO', 'UserInactivity - LOGOUT TIMEOUT SESSIONE');
  dispatch(actions.setSessionDrawerState('expired'));
  dispatch(actions.setLogged(false));
  try {
    // Import the logout code only when needed: the first screen has to load this file.
    await withLoader(import('./session').then(({ closeSessions }) => closeSessions()));
  } catch (error) {
    writeLog('ERROR', 'UserInactivity: Logout error', error);
    // The bank's logout has failed. The login screen tries it again.
    navigate('Login', { sessionExpired: true });
  }
}

/**
 * Opens the login after the customer has read that the session is over. Waits for the bank's logout first, which would
 * otherwise close the customer's next session.
 */
export const leaveEndedSession = (): Promise<void> => logout.then(showLogin);

/** Clears the previous session's state. The login screen calls this when it opens. */
export function resetIdleSession(): void {
  leaveSession();
  dispatch(actions.setLogged(false));
  dispatch(actions.setTimeLeftSessionTimeout(null));
  dispatch(actions.setSessionDrawerState('init'));
}

/** Logs the customer out after 15 minutes without activity. The caller reports touches with `noteActivity`. */
export function watchIdleSession() {
  /** The customer's time is up. The logout waits while a web page is open, because they may be busy there. */
  let isTimeUp = false;
  let isAway = AppState.currentState === 'background';

  const warn = () => void dispatch(actions.setSessionDrawerState('alert'));

  function endIfDue(): void {
    const state = store.getState();
    if (!isTimeUp || !isLogged(state) || isWebViewOpen(state)) return;
    logout = endSession();
  }

  const countdown = createCountdown({
    onTimeout: () => {
      isTimeUp = true;
      endIfDue();
    },
    preTimeoutValue: WARNING_TIME,
    onPreTimeout: warn,
  });

  function suspend(): void {
    const timeLeft = { timeoutTimeLeft: countdown.timeLeft(), dateBackgroundApp: Date.now() };
    dispatch(actions.setTimeLeftSessionTimeout(timeLeft));
    countdown.stop();
  }

  function resume(): void {
    const before = store.getState().app.timeLeftSessionTimeout;
    if (!before) return countdown.start(SESSION_DURATION);
    const away = Math.round((Date.now() - before.dateBackgroundApp) / 1000);
    const left = before.timeoutTimeLeft - Math.max(away, 0);
    if (left < WARNING_TIME) warn();
    countdown.start(left);
  }

  function followSession(logged: boolean): void {
    isTimeUp = false;
    if (!logged) {
      countdown.stop();
      dispatch(actions.setTimeLeftSessionTimeout(null));
      // Close the warning, but not the message that the session has expired: the customer still has to read that.
      if (store.getState().app.sessionDrawerState === 'alert') dispatch(actions.setSessionDrawerState('init'));
      return;
    }
    countdown.start(SESSION_DURATION);
    if (isAway) suspend();
  }

  function followApp(now: AppStateStatus): void {
    // iPhones report "inactive" while they show a system prompt. The customer hasn't left the app then.
    const isBack = isAway && now === 'active';
    const leaves = !isAway && now === 'background';
    if (isBack || leaves) isAway = leaves;
    if (!isLogged(store.getState())) return;
    if (leaves) suspend();
    if (isBack) resume();
  }

  function noteActivity(): void {
    if (!isWebViewOpen(store.getState())) countdown.restart(SESSION_DURATION);
  }

  const appState = AppState.addEventListener('change', followApp);
  const stops = [onChange(isLogged, followSession), onChange(isWebViewOpen, endIfDue), onActivity(noteActivity)];
  if (isLogged(store.getState())) followSession(true);

  return {
    noteActivity,
    stop(): void {
      appState.remove();
      countdown.stop();
      for (const stop of stops) stop();
    },
  };
}
