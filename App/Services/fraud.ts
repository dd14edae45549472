import { getInstallationId } from '../Device/installation';
import { createGUID } from '../Utils/identifiers';
import { sendReport } from './Http/sandbox';

const session = createGUID();

/** Names this phone to the bank's fraud detection, on its web pages too. */
export const getBrowserId = (): Promise<string> => getInstallationId('fraud');

/** Names this run of the app. */
export const getSessionId = async (): Promise<string> => session;

/** Tells the fraud detection whom it watches: the run of the app that the logs name, and after the login the user. */
export async function joinFraudSession(who: { appSessionId: string } | { userId: string }): Promise<void> {
  await sendReport('fraud', { browserId: await getBrowserId(), sessionId: session, ...who });
}
