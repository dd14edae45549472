import { getBrowserId, getSessionId, setFraudCookies } from './fraudIdentifiers';
import { sendReport } from './Http/sandbox';

/** Tells the bank's fraud detection which run of the app or, after the login, which user this phone belongs to. */
export async function joinFraudSession(who: { appSessionId: string } | { userId: string }): Promise<void> {
  await setFraudCookies();
  await sendReport('fraud', { browserId: await getBrowserId(), sessionId: await getSessionId(), ...who });
}
