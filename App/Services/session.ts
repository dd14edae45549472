import { actions, store } from '../Store';
import { sha256Hex } from '../Utils/digest';
import { genRanHex } from '../Utils/identifiers';
import { callService, callServiceRaw } from './Http';
import { writeLog } from './logging';

let salt = '';
let digest = '';

/** The login ignores blanks at the end, which some keyboards add. */
const digestOf = (password: string) => sha256Hex(salt + password.trimEnd());

/** Keeps, for as long as the session lasts, what it takes to recognise the password with which it was opened. */
export function rememberPassword(password: string): void {
  salt = genRanHex(32);
  digest = digestOf(password);
}

export const isTypedPassword = (typed: string): boolean => digest !== '' && digestOf(typed) === digest;

/** The phone keeps the password of the last login, also when the customer has changed it since. */
export const isOutdatedPassword = (kept: string): boolean => digest !== '' && digestOf(kept) !== digest;

/**
 * Logs the customer out of the bank: of the servlets' session, then of the web gateway's. Rejects when the bank can't be
 * reached; what follows is the caller's to decide, and so is telling the store.
 */
export async function closeSessions(): Promise<void> {
  await callService('InvalidateUserSession');
  await callServiceRaw('PkmsLogout');
  // Not before: whoever stays logged in confirms the next operation with it.
  digest = '';
}

/** Logs the customer out whatever the bank answers, for when there is no going on. */
export async function abandonSessions(): Promise<void> {
  const logFailure = (error: unknown) => writeLog('ERROR', 'Login: Logout error', error);
  await callService('InvalidateUserSession').catch(logFailure);
  await callServiceRaw('PkmsLogout').catch(logFailure);
  digest = '';
  store.dispatch(actions.setLogged(false));
}
