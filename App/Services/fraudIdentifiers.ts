import { cookiesAfter, setCookie } from '../Device/cookies';
import { getInstallationId } from '../Device/installation';
import { createGUID } from '../Utils/identifiers';
import { settings } from '../Utils/settings';
import { getCookieDomainFromUri } from '../Utils/webAddress';

const session = createGUID();

/** Identifies this phone to the bank's fraud detection, also on the bank's web pages. */
export const getBrowserId = (): Promise<string> => getInstallationId('fraud');

export const getSessionId = async (): Promise<string> => session;

const cookies = async () => ({ 'dint-id': await getBrowserId(), 'dint-session-id': session });

export async function setFraudCookies(): Promise<void> {
  const domain = getCookieDomainFromUri(settings.baseURL);
  for (const [name, value] of Object.entries(await cookies())) {
    await setCookie(settings.baseURL, { name, value, domain });
  }
}

/** The bank's gateway may overwrite the fraud-detection cookies. This restores the phone's own values. */
export async function keepFraudCookies(answer: Response): Promise<void> {
  const found = cookiesAfter(answer);
  if (!found.includes('dint-')) return;
  const isReplaced = ([name, value]: [string, string]) =>
    found.includes(`${name}=`) && !found.includes(`${name}=${value}`);
  if (Object.entries(await cookies()).some(isReplaced)) await setFraudCookies();
}
