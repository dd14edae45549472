import { abandonSessions, forgetOldSession } from '../../../Services/session';

/** Closes the customer's sessions at the bank. If the bank is slow or can't be reached, the next login can go ahead. */
export async function logout(): Promise<void> {
  void abandonSessions();
  await forgetOldSession();
}
