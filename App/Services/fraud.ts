import { getBrowserId, getSessionId, setFraudCookies } from './fraudIdentifiers';
import { sendReport } from './Http/sandbox';

/** Tells the fraud detection whom it watches: the run of the app that the logs name, and after the login the user. */
export async function joinFraudSession(who: { appSessionId: string } | { userId: string }): Promise<void> {
  await setFraudCookies();
  await sendReport('fraud', { browserId: await getBrowserId(), sessionId: await getSessionId(), ...who });
}
