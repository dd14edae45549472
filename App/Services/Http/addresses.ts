import { settings } from '../../Utils/settings';
import { API_CHANNELS } from './channelServices';
import type { ChannelService } from './channelServices';
import { API_ASSISTENZA, CMS_PAGES } from './contentPages';
import type { ContentPage } from './contentPages';
import { API } from './servletServices';
import type { ServletService } from './servletServices';

/** A path on the main address, for services that are in no table. */
export type Path = `/${string}`;

/** In this order; what is undefined or null stays out. */
export type Query = Record<string, string | number | undefined | null>;

/** Only blanks are escaped: the bank's enciphered values go back as they came. Typed text is the caller's to escape. */
const escapeBlanks = (text: string) => text.replaceAll(' ', '%20');

export function withQuery(url: string, query: Query = {}): string {
  const text = Object.entries(query)
    .filter(([, value]) => value != null)
    .map(([key, value]) => `${escapeBlanks(key)}=${escapeBlanks(String(value))}`)
    .join('&');
  return text ? `${url}?${text}` : url;
}

const GATEWAY: string[] = ['PkmsLogin', 'PkmsLogout'] satisfies ServletService[];

export function servletUrl(service: ServletService | Path): string {
  if (!Object.hasOwn(API, service)) return settings.baseURL + service;
  return (GATEWAY.includes(service) ? settings.baseURL : settings.baseApiURL) + API[service as ServletService];
}

export function channelUrl(service: ChannelService | Path, pathParts: string[] = []): string {
  const path = Object.hasOwn(API_CHANNELS, service) ? API_CHANNELS[service as ChannelService] : service;
  return [settings.baseURL + path, ...pathParts].join('/');
}

export interface ContentVariant {
  /** The folder of a partner of the bank. */
  brandFolder?: string;
  variant?: string;
}

/** What the bank offers one customer in particular; both share one path, on two addresses. */
export const isLeadPage = (page: ContentPage) => page === 'Lead' || page === 'LeadApp';

export function contentUrl(page: ContentPage, { brandFolder: brand = '', variant = '' }: ContentVariant = {}): string {
  if (Object.hasOwn(API_ASSISTENZA, page))
    return settings.baseURL + API_ASSISTENZA[page as keyof typeof API_ASSISTENZA];
  const base = page === 'Lead' ? settings.baseCmsURLBancaDigitale : settings.baseCmsURL;
  const url = base + CMS_PAGES[page as keyof typeof CMS_PAGES];
  const ending = (text: string) => url.replace('.json', `${text}.json`);
  const dotted = variant && `.${variant}`;
  if (!brand) return ending(/\/(promocarta|lead)\//.test(variant) ? variant : dotted);
  if (isLeadPage(page)) return ending(dotted).replace('/zynera/private/lead.', `/${brand}/private/lead.`);
  return variant || brand !== 'zynera' ? ending(`${dotted}.${brand}`) : url;
}
