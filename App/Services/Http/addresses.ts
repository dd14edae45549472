import { BankFailure } from '../../Models/bank';
import { settings } from '../../Utils/settings';
import type { ChannelService } from './channelServices';
import type { ContentPage } from './contentPages';
import type { ServletService } from './servletServices';

/** A path below `settings.baseURL`, for services that are in no address table. */
export type Path = `/${string}`;

/** Query parameters in the order in which they are sent. `undefined` and `null` are left out. */
export type Query = Record<string, string | number | undefined | null>;

type Table = Record<string, string>;

/** The addresses that the start page needs. The full tables load with the first call of any other service. */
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

/** Loads the full address tables if the path of `service` isn't built in. Await this before building the URL. */
export async function loadAddress(service: string): Promise<void> {
  if (service.startsWith('/') || Object.values(tables).some((table) => Object.hasOwn(table, service))) return;
  try {
    Object.assign(tables, await import('./tables'));
  } catch (cause) {
    throw new BankFailure('noAnswer', { cause });
  }
}

/** Escapes only blanks: enciphered values must go out as received. Callers escape typed text themselves. */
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
  brandFolder?: string;
  variant?: string;
}

/** Lead pages hold the bank's offers for one customer. `Lead` and `LeadApp` differ only in their base address. */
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
