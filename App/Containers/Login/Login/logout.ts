import { writeLog } from '../../../Services/logging';
import { closeSessions } from '../../../Services/session';
import { removeAllCookies } from '../../../Services/sharedCalls';

/** Closes the customer's sessions at the bank. If that fails, the next login can still go ahead. */
export async function logout(): Promise<void> {
  try {
    await closeSessions();
  } catch (failure) {
    writeLog('ERROR', 'Login: Logout error', failure);
  }
  await removeAllCookies();
}
