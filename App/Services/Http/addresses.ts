import { BankFailure } from '../../Models/bank';
import { settings } from '../../Utils/settings';
import type { ChannelService } from './channelServices';
import type { ContentPage } from './contentPages';
import type { ServletService } from './servletServices';

/** A path on the main address, for services that are in no table. */
export type Path = `/${string}`;

/** In this order; what is undefined or null stays out. */
export type Query = Record<string, string | number | undefined | null>;

type Table = Record<string, string>;

/** The few that the first page asks. All others come with the first call of one of them. */
const tables: Record<keyof typeof import('./tables'), Table> = {
  API: {},
  API_CHANNELS: {
    Environment: '/appBD/environment.json',
    LogConfigurationTMP: '/appBD/config-mapping/configurations.json',
    LogSending: '/b2c/rest/public/logApp/V1/logs',
  },
  API_ASSISTENZA: {},
  CMS_PAGES: { AppStartup: '/public/app-startup.json', PreLoginComponent: '/public/pre-login.contents.json' },
};

/** To be awaited before a service's address is made. */
export async function findAddress(service: string): Promise<void> {
  if (service.startsWith('/') || Object.values(tables).some((table) => Object.hasOwn(table, service))) return;
  try {
    Object.assign(tables, await import('./tables'));
  } catch (cause) {
    throw new BankFailure('noAnswer', { cause });
  }
}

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
  const path = Object.hasOwn(tables.API, service) && tables.API[service];
  if (!path) return settings.baseURL + service;
  return (GATEWAY.includes(service) ? settings.baseURL : settings.baseApiURL) + path;
}

export function channelUrl(service: ChannelService | Path, pathParts: string[] = []): string {
  const path = Object.hasOwn(tables.API_CHANNELS, service) ? tables.API_CHANNELS[service] : service;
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
  if (Object.hasOwn(tables.API_ASSISTENZA, page)) return settings.baseURL + tables.API_ASSISTENZA[page];
  const base = page === 'Lead' ? settings.baseCmsURLBancaDigitale : settings.baseCmsURL;
  const url = `${base}${tables.CMS_PAGES[page]}`;
  const ending = (text: string) => url.replace('.json', `${text}.json`);
  const dotted = variant && `.${variant}`;
  if (!brand) return ending(/\/(promocarta|lead)\//.test(variant) ? variant : dotted);
  if (isLeadPage(page)) return ending(dotted).replace('/zynera/private/lead.', `/${brand}/private/lead.`);
  return variant || brand !== 'zynera' ? ending(`${dotted}.${brand}`) : url;
}
