import { getBrowserId, getSessionId, setFraudCookies } from './fraudIdentifiers';
import { sendReport } from './Http/sandbox';

/**
 * Reports the phone to the bank's fraud detection: with the session at the app's start, with the user after a login.
 */
export async function joinFraudSession(who: { appSessionId: string } | { userId: string }): Promise<void> {
  await setFraudCookies();
  await sendReport('fraud', { browserId: await getBrowserId(), sessionId: await getSessionId(), ...who });
}
