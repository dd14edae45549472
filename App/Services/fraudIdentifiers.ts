import { setCookie } from '../Device/cookies';
import { getInstallationId } from '../Device/installation';
import { createGUID } from '../Utils/identifiers';
import { settings } from '../Utils/settings';
import { getCookieDomainFromUri } from '../Utils/webAddress';

const session = createGUID();

/** Names this phone to the bank's fraud detection, on its web pages too. */
export const getBrowserId = (): Promise<string> => getInstallationId('fraud');

/** Names this run of the app. */
export const getSessionId = async (): Promise<string> => session;

/** Both go along with every request to the bank, whatever the bank itself sets. */
export async function setFraudCookies(): Promise<void> {
  const domain = getCookieDomainFromUri(settings.baseURL);
  await setCookie(settings.baseURL, { name: 'dint-id', value: await getBrowserId(), domain });
  await setCookie(settings.baseURL, { name: 'dint-session-id', value: session, domain });
}
