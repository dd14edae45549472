import { actions, store } from '../Store';
import { sha256Hex } from '../Utils/digest';
import { genRanHex } from '../Utils/identifiers';
import { callService, callServiceRaw } from './Http';
import { writeLog } from './logging';
import { leaveSession } from './thisSession';

let salt = '';
let digest = '';
/** Of a password that may have taken the other's place. */
let possibleDigest = '';

/** The login ignores blanks at the end, which some keyboards add. */
const digestOf = (password: string) => sha256Hex(salt + password.trimEnd());

/** Keeps, for as long as the session lasts, what it takes to recognise the password with which it was opened. */
export function rememberPassword(password: string): void {
  salt = genRanHex(32);
  digest = digestOf(password);
  possibleDigest = '';
}

/** After a lost answer to a change of password: both passwords are accepted until the next login. */
export function alsoAcceptPassword(password: string): void {
  possibleDigest = digestOf(password);
}

export const isTypedPassword = (typed: string): boolean =>
  digest !== '' && [digest, possibleDigest].includes(digestOf(typed));

/** The phone keeps the password of the last login, also when the customer has changed it since. */
export const isOutdatedPassword = (kept: string): boolean => digest !== '' && digestOf(kept) !== digest;

/**
 * Logs the customer out of the bank: of the servlets' session, then of the web gateway's. Rejects when the bank can't be
 * reached; what follows is the caller's to decide, and so is telling the store.
 */
export async function closeSessions(): Promise<void> {
  // Asked while the session still counts, and left at once: that it was over already is no news.
  const closed = callService('InvalidateUserSession');
  const comeBack = leaveSession();
  try {
    await closed;
    await callServiceRaw('PkmsLogout');
  } catch (error) {
    comeBack();
    throw error;
  }
  // Not before: whoever stays logged in confirms the next operation with it.
  digest = '';
}

/** A logout that runs beside what the customer does next. */
let closing: Promise<void> | undefined;

async function closeQuietly(): Promise<void> {
  const logFailure = (error: unknown) => writeLog('ERROR', 'Login: Logout error', error);
  const closed = callService('InvalidateUserSession').catch(logFailure);
  leaveSession();
  await closed;
  if (closing) await callServiceRaw('PkmsLogout').catch(logFailure);
}

/** Logs the customer out, here at once and at the bank whatever it answers, for when there is no going on. */
export function abandonSessions(): Promise<void> {
  digest = '';
  store.dispatch(actions.setLogged(false));
  const ended = closeQuietly();
  closing = ended;
  return ended.finally(() => {
    if (closing === ended) closing = undefined;
  });
}

/** So long does a login wait for a bank that doesn't answer the logout. */
const PATIENCE = 5000;

/**
 * To be awaited before a new session opens: the logout of the one before would hit that one. If it takes too long, what
 * is left of it isn't sent any more.
 */
export async function waitForLogout(): Promise<void> {
  if (!closing) return;
  await Promise.race([closing, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
  closing = undefined;
}
