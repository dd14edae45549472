import { cookiesAfter, setCookie } from '../Device/cookies';
import { getInstallationId } from '../Device/installation';
import { createGUID } from '../Utils/identifiers';
import { settings } from '../Utils/settings';
import { getCookieDomainFromUri } from '../Utils/webAddress';

const session = createGUID();

/** Names this phone to the bank's fraud detection, on its web pages too. */
export const getBrowserId = (): Promise<string> => getInstallationId('fraud');

/** Names this run of the app. */
export const getSessionId = async (): Promise<string> => session;

const cookies = async () => ({ 'dint-id': await getBrowserId(), 'dint-session-id': session });

/** Both go along with every request to the bank. */
export async function setFraudCookies(): Promise<void> {
  const domain = getCookieDomainFromUri(settings.baseURL);
  for (const [name, value] of Object.entries(await cookies())) {
    await setCookie(settings.baseURL, { name, value, domain });
  }
}

/** The bank's gateway sets these too: the phone's own have the last word. */
export async function keepFraudCookies(answer: Response): Promise<void> {
  const found = cookiesAfter(answer);
  if (!found.includes('dint-')) return;
  const isReplaced = ([name, value]: [string, string]) =>
    found.includes(`${name}=`) && !found.includes(`${name}=${value}`);
  if (Object.entries(await cookies()).some(isReplaced)) await setFraudCookies();
}
