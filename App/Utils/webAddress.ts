import { settings } from './settings';

/** Which web pages are the bank's own. Whoever answers this wrongly hands a session to strangers. */

function parse(address: string | null | undefined): URL | undefined {
  try {
    return new URL(address ?? '');
  } catch {
    return undefined;
  }
}

const isAtBase = ({ origin }: URL) => origin === parse(settings.baseURL)?.origin;

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);

/** The bank's pages are at these hosts, and at all below them. */
export const bankHosts = (): string[] => [
  ...new Set(
    [
      settings.baseURL,
      settings.baseApiURL,
      settings.baseBancaDigitaleURL,
      settings.baseCmsURL,
      settings.baseCmsURLBancaDigitale,
      settings.baseCmsURLAssistenza,
      settings.trackingRequestInProgress,
    ].flatMap((address) => parse(address)?.hostname.replace(/^www\./, '') ?? []),
  ),
];

/** The bank's main address counts as it is configured; everything else must come over https. */
export function isBankPage(address: string | null | undefined): boolean {
  const page = parse(address);
  if (!page || page.username || page.password) return false;
  return isAtBase(page) || (page.protocol === 'https:' && bankHosts().some((host) => isWithin(page.hostname, host)));
}

/** Whether what a page says of itself counts: a page of the bank, or of the host that the app has opened (`own`). */
export function isTrustedPage(address: string | null | undefined, own?: string | null): boolean {
  const page = parse(address);
  return isBankPage(address) || (page?.protocol === 'https:' && page.hostname === parse(own)?.hostname);
}

/** Partners whose pages may open inside the app, whoever asks for them. */
export function isPartnerPage(address: string | null | undefined): boolean {
  const page = parse(address);
  return page?.protocol === 'https:' && settings.trustedHosts.some((host) => isWithin(page.hostname, host));
}

/** The address as the app opens it: over https, but for the bank's own. Undefined for what is no web page. */
export function toWebAddress(address: string | null | undefined): string | undefined {
  const page = parse(address);
  if (!page) return undefined;
  if (page.protocol === 'https:' || isAtBase(page)) return page.href;
  return page.protocol === 'http:' ? page.href.replace(/^http:/, 'https:') : undefined;
}

/** Hosts without a domain, as on a developer's machine, keep their cookies to themselves. */
export function getCookieDomainFromUri(address: string): string | undefined {
  const host = parse(address)?.hostname ?? '';
  return /\.[a-z][a-z\d-]*$/i.test(host) ? `.${host.replace(/^www\./, '')}` : undefined;
}

export const withoutQuery = (address: string): string => address.split(/[?#]/, 1)[0] ?? '';
