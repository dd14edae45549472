import { sha256Hex } from '../Utils/digest';
import { genRanHex } from '../Utils/identifiers';
import { callService, callServiceRaw } from './Http';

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

/**
 * Logs the customer out of the bank: of the servlets' session, then of the web gateway's. Rejects when the bank can't be
 * reached; what follows is the caller's to decide, and so is telling the store.
 */
export async function closeSessions(): Promise<void> {
  digest = '';
  await callService('InvalidateUserSession');
  await callServiceRaw('PkmsLogout');
}
