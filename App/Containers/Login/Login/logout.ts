import { writeLog } from '../../../Services/logging';
import { closeSessions } from '../../../Services/session';
import { removeAllCookies } from '../../../Services/sharedCalls';

/** Closes whatever is open at the bank. When that fails the next login does without it. */
export async function logout(): Promise<void> {
  try {
    await closeSessions();
  } catch (failure) {
    writeLog('ERROR', 'Login: Logout error', failure);
  }
  await removeAllCookies();
}
