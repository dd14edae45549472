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

/** Seconds without a touch after which the session ends. */
const LASTS = 15 * 60;
/** Seconds before that at which the customer is asked whether they are still there. */
const ALERT_BEFORE = 60;

const isLogged = ({ user }: RootState) => user.logged;
const isWebViewOpen = ({ app }: RootState) => app.webViewOpen;

const onChange = (select: (state: RootState) => boolean, follow: (now: boolean) => void) =>
  startListening({
    predicate: (_action, now, before) => select(now) !== select(before),
    effect: (_action, { getState }) => follow(select(getState())),
  });

/** Under way from the end of a session until the bank has closed it. */
let ending = Promise.resolve();

async function endSession(): Promise<void> {
  writeLog('INFO', 'UserInactivity - LOGOUT TIMEOUT SESSIONE');
  dispatch(actions.setSessionDrawerState('expired'));
  dispatch(actions.setLogged(false));
  try {
    // The first screen waits for none of this.
    await withLoader(import('./session').then(({ closeSessions }) => closeSessions()));
  } catch (error) {
    writeLog('ERROR', 'UserInactivity: Logout error', error);
    // The login tries once more.
    navigate('Login', { sessionExpired: true });
  }
}

/**
 * Where the customer goes on after reading that the session is over. Not before the bank has closed it: the logout would
 * hit the session that they open next.
 */
export const leaveEndedSession = (): Promise<void> => ending.then(showLogin);

/** For the screen on which every session begins: nothing is left of the one before. */
export function resetIdleSession(): void {
  leaveSession();
  dispatch(actions.setLogged(false));
  dispatch(actions.setTimeLeftSessionTimeout(null));
  dispatch(actions.setSessionDrawerState('init'));
}

/** Logs out a customer who has left the app lying. The app's root tells of every touch. */
export function watchIdleSession() {
  /** Time is up, but a page that isn't the app's own is open: nobody knows what the customer does there. */
  let isOver = false;
  let isAway = AppState.currentState === 'background';

  const warn = () => void dispatch(actions.setSessionDrawerState('alert'));

  function endIfDue(): void {
    const state = store.getState();
    if (!isOver || !isLogged(state) || isWebViewOpen(state)) return;
    ending = endSession();
  }

  const countdown = createCountdown({
    onTimeout: () => {
      isOver = true;
      endIfDue();
    },
    preTimeoutValue: ALERT_BEFORE,
    onPreTimeout: warn,
  });

  function suspend(): void {
    const timeLeft = { timeoutTimeLeft: countdown.timeLeft(), dateBackgroundApp: Date.now() };
    dispatch(actions.setTimeLeftSessionTimeout(timeLeft));
    countdown.stop();
  }

  function resume(): void {
    const before = store.getState().app.timeLeftSessionTimeout;
    if (!before) return countdown.start(LASTS);
    const away = Math.round((Date.now() - before.dateBackgroundApp) / 1000);
    const left = before.timeoutTimeLeft - Math.max(away, 0);
    if (left < ALERT_BEFORE) warn();
    countdown.start(left);
  }

  function followSession(logged: boolean): void {
    isOver = false;
    if (!logged) {
      countdown.stop();
      dispatch(actions.setTimeLeftSessionTimeout(null));
      // Nobody needs the warning any more; that the session is over they have still to read.
      if (store.getState().app.sessionDrawerState === 'alert') dispatch(actions.setSessionDrawerState('init'));
      return;
    }
    countdown.start(LASTS);
    if (isAway) suspend();
  }

  function followApp(now: AppStateStatus): void {
    // iPhones call the app inactive under their own prompts: whoever comes back from there was never away.
    const isBack = isAway && now === 'active';
    const leaves = !isAway && now === 'background';
    if (isBack || leaves) isAway = leaves;
    if (!isLogged(store.getState())) return;
    if (leaves) suspend();
    if (isBack) resume();
  }

  function noteActivity(): void {
    if (!isWebViewOpen(store.getState())) countdown.restart(LASTS);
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
