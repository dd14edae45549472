import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse, FetchBlobResponse } from '../../Models/bank';
import type { DeviceRecord } from '../../Models/device';
import type { MonitoringTag } from '../../Models/monitoring';
import { store } from '../../Store';
import { createGUID } from '../../Utils/identifiers';
import { editionVersion, isTrivexApp, settings } from '../../Utils/settings';
import { removeDiacritics } from '../../Utils/text';
import { writeLog } from '../logging';
import { navigateByName } from '../navigation';
import { judgeChannel, judgeServlet } from './answers';
import { API_CHANNELS } from './channelServices';
import type { ChannelService } from './channelServices';
import { API_ASSISTENZA, CMS_PAGES } from './contentPages';
import type { ContentPage } from './contentPages';
import { API } from './servletServices';
import type { ServletService } from './servletServices';
import { send } from './transport';
import type { HttpMethod } from './transport';

export type { HttpMethod } from './transport';
export type { ContentPage } from './contentPages';
export type { ServletService } from './servletServices';
export type { ChannelService } from './channelServices';

/** A service of the tables, or a path on the main address. */
type Path = `/${string}`;

/** In this order; what is undefined stays out. */
type Query = Record<string, string | number | undefined | null>;

interface CallOptions {
  query?: Query;
  headers?: Record<string, string>;
  monitoring?: MonitoringTag;
}

interface ChannelOptions extends CallOptions {
  body?: object;
  /** Joined to the path as they are: text that a customer typed must be escaped by the caller. */
  pathParts?: string[];
  binary?: boolean;
}

const deviceRecord = (): DeviceRecord => store.getState().user.deviceInfo ?? {};

const appVersion = () => (isTrivexApp() ? 'QZT_' : '') + (deviceRecord().appVersion ?? editionVersion);

/** Header values are Latin letters only; a phone's name may be anything. */
const asciiOnly = (text: string) =>
  text.replace(/[^\x20-\x7e]/g, (char) => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`);

function monitoringHeaders(tag?: MonitoringTag): Record<string, string> {
  if (!tag) return {};
  return {
    'X-monitoring-uuid': tag.uuid,
    'X-monitoring-product-id': tag.productName ?? '',
    'X-monitoring-service-id': tag.serviceName ?? '',
    'X-monitoring-sub-service-id': tag.subServiceName ?? '',
    ...(tag.operationDetail && { 'X-OperationDetail': tag.operationDetail }),
  };
}

function withQuery(url: string, query: Query = {}, escape = (text: string) => text): string {
  const text = Object.entries(query)
    .filter(([, value]) => value != null)
    .map(([key, value]) => `${escape(key)}=${escape(String(value))}`)
    .join('&');
  return text ? `${url}?${text}` : url;
}

/** The bank takes enciphered values as it sent them, so nothing but blanks is escaped. */
const escapeBlanks = (text: string) => text.replaceAll(' ', '%20');

/** Logs where a call goes and what status comes back; bodies, headers and queries never. */
async function logged(
  road: string,
  service: string,
  requestId: string,
  url: string,
  call: () => Promise<FetchBlobResponse>,
) {
  const where = `${service} , reqId ${requestId} ${url}`;
  writeLog('INFO', `ProxyHttpService : ${road} url Calling .. for serviceId ${where}`);
  const answer = await call();
  writeLog('INFO', `ProxyHttpService : ${road} http response for serviceId ${where} - Output:`, answer.respInfo.status);
  return answer;
}

/** The session is over: the login takes it from here, and the caller gets no data. */
function leaveForLogin(road: string): undefined {
  writeLog('INFO', `ProxyHttpService : ${road} extractData Error session expired`);
  navigateByName('Login', { sessionExpired: true });
}

const GATEWAY = ['PkmsLogin', 'PkmsLogout'];

function servletUrl(service: ServletService | Path): string {
  const path = Object.hasOwn(API, service) ? API[service as ServletService] : undefined;
  if (!path) return settings.baseURL + service;
  return (GATEWAY.includes(service) ? settings.baseURL : settings.baseApiURL) + path;
}

/** The body is a form whose one field is JSON: what a form would take for its own signs is spelled out. */
const inputJson = (json: string) =>
  `inputJson=${json.replace(/[&+%]/g, (char) => `\\u00${char.charCodeAt(0).toString(16)}`)}`;

async function callServletRoad<T>(
  service: ServletService | Path,
  json: string,
  { query, headers, monitoring }: CallOptions,
): Promise<BauResponse<T> | undefined> {
  const url = servletUrl(service);
  const requestId = createGUID();
  const answer = await logged('BAU', service, requestId, url, () =>
    send({
      method: 'POST',
      url: withQuery(url, query),
      headers: {
        'Content-Type': 'application/x-www-form-urlencoded',
        'X-TechnicalDataCall-RequestId': requestId,
        'X-TechnicalDataCall-CallerReference': 'BAU-HB',
        'X-Channel': 'App',
        'X-AppVersion': appVersion(),
        Accept: '*/*',
        ...monitoringHeaders(monitoring),
        ...headers,
      },
      body: inputJson(json),
    }),
  );
  const verdict = judgeServlet<T>(answer);
  return verdict.expired ? leaveForLogin('BAU') : verdict.content;
}

/** A servlet service. Gives nothing when the session has expired: then nothing was done. */
export const callService = <T = unknown[]>(service: ServletService | Path, body?: unknown, options: CallOptions = {}) =>
  callServletRoad<T>(service, JSON.stringify(body ?? null), options);

/** The same for the two services that can't read accents. */
export const callServlet = <T = unknown[]>(service: ServletService | Path, body?: unknown, options: CallOptions = {}) =>
  callServletRoad<T>(service, removeDiacritics(JSON.stringify(body ?? null)), options);

/** A servlet service, or the web gateway, that takes plain form fields and whose answer the caller judges. */
export function callServiceRaw(
  service: ServletService | Path,
  fields?: Record<string, string>,
  { query, monitoring, binary }: CallOptions & { binary?: boolean } = {},
): Promise<FetchBlobResponse> {
  const url = servletUrl(service);
  return logged('BAU', service, createGUID(), url, () =>
    send({
      method: 'POST',
      url: withQuery(url, query),
      headers: {
        'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
        Accept: '*/*',
        ...monitoringHeaders(monitoring),
      },
      body: fields && new URLSearchParams(fields).toString(),
      binary,
    }),
  );
}

/** The headers of every channel call and upload. */
function channelHeaders(requestId: string): Record<string, string> {
  const { rivedoSdkData = '', hashedDeviceIdentifier = '' } = deviceRecord();
  return {
    'X-TechnicalDataCall-RequestId': requestId,
    'X-TechnicalDataCall-CallerReference': 'BD-HB',
    'Cache-control': 'no-cache no-store',
    Expires: '0',
    Pragma: 'no-cache',
    'X-Channel': 'App',
    'X-AppVersion': appVersion(),
    'X-RivedoSdkData': asciiOnly(rivedoSdkData),
    'X-Device-Identifier': hashedDeviceIdentifier,
    Accept: '*/*',
  };
}

const channelUrl = (service: ChannelService | Path, pathParts: string[] = []) =>
  [
    settings.baseURL + (Object.hasOwn(API_CHANNELS, service) ? API_CHANNELS[service as ChannelService] : service),
    ...pathParts,
  ].join('/');

/** A REST channel service whose answer the caller judges. */
export function callChannelRaw(
  method: HttpMethod,
  service: ChannelService | Path,
  { body, query, headers, pathParts, monitoring, binary }: ChannelOptions = {},
): Promise<FetchBlobResponse> {
  const url = channelUrl(service, pathParts);
  const requestId = createGUID();
  const asForm = method === 'GET' || (method === 'DELETE' && !body);
  return logged('BD', service, requestId, url, () =>
    send({
      method,
      url: withQuery(url, query, escapeBlanks),
      headers: {
        'Content-Type': asForm ? 'application/x-www-form-urlencoded; charset=UTF-8' : 'application/json',
        ...channelHeaders(requestId),
        ...monitoringHeaders(monitoring),
        ...headers,
      },
      body: body && JSON.stringify(body),
      binary,
    }),
  );
}

/** A REST channel service. Gives nothing when the session has expired: then nothing was done. */
export async function callChannelPlainService<T = unknown>(
  method: HttpMethod,
  service: ChannelService | Path,
  options: ChannelOptions = {},
): Promise<ChannelResponse<T> | undefined> {
  const verdict = judgeChannel<T>(await callChannelRaw(method, service, options), method);
  return verdict.expired ? leaveForLogin('BD') : verdict.content;
}

/** A document of the content service, as it came. */
export function callCmsService(
  page: ContentPage,
  { brandFolder, variant }: { brandFolder?: string; variant?: string } = {},
): Promise<FetchBlobResponse> {
  const url = contentUrl(page, brandFolder, variant);
  return send({ method: 'GET', url, headers: { Accept: '*/*' } });
}

const LEADS = ['Lead', 'LeadApp'];

function contentUrl(page: ContentPage, brand = '', variant = ''): string {
  if (Object.hasOwn(API_ASSISTENZA, page))
    return settings.baseURL + API_ASSISTENZA[page as keyof typeof API_ASSISTENZA];
  const path = CMS_PAGES[page as keyof typeof CMS_PAGES];
  const url = (page === 'Lead' ? settings.baseCmsURLBancaDigitale : settings.baseCmsURL) + path;
  const before = (suffix: string) => url.replace('.json', `${suffix}.json`);
  const named = variant && `.${variant}`;
  if (!brand) return /\/(promocarta|lead)\//.test(variant) ? before(variant) : before(named);
  if (LEADS.includes(page)) return before(named).replace('/zynera/private/lead.', `/${brand}/private/lead.`);
  return variant || brand !== 'zynera' ? before(`${named}.${brand}`) : url;
}

/** Large files on a slow line take their time. */
const UPLOAD_TIMEOUT = 10 * 60_000;

/** Sends a file. An answer without the stored document is a failure. */
export async function requestUpload<T = unknown>(
  service: ChannelService | Path,
  body: FormData,
  { headers, monitoring, pathParts, query }: CallOptions & { pathParts?: string[] } = {},
): Promise<ChannelResponse<T> | undefined> {
  const url = channelUrl(service, pathParts);
  const requestId = createGUID();
  const answer = await logged('BD', service, requestId, url, () =>
    send({
      method: 'POST',
      url: withQuery(url, query, escapeBlanks),
      // The multipart body brings its own content type, with its boundary.
      headers: { ...channelHeaders(requestId), ...monitoringHeaders(monitoring), ...headers },
      body,
      timeout: UPLOAD_TIMEOUT,
    }),
  );
  const verdict = judgeChannel<T>(answer, 'POST');
  if (verdict.expired) return leaveForLogin('BD');
  const { errors } = verdict.content;
  if (errors?.length || answer.respInfo.status >= 400) {
    throw new BankFailure('refused', { errors, respInfo: answer.respInfo });
  }
  return verdict.content;
}
