import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse, FetchBlobResponse } from '../../Models/bank';
import type { MonitoringTag } from '../../Models/monitoring';
import { createGUID } from '../../Utils/identifiers';
import { writeLog } from '../logging';
import { navigateByName } from '../navigation';
import { leaveSession, thisSession } from '../thisSession';
import { channelUrl, contentUrl, findAddress, isLeadPage, servletUrl, withQuery } from './addresses';
import type { ContentVariant, Path, Query } from './addresses';
import { judgeChannel, judgeServlet } from './answers';
import { formFields, inputJson } from './bodies';
import type { ChannelService } from './channelServices';
import type { ContentPage } from './contentPages';
import { channelHeaders, monitoringHeaders, servletHeaders } from './headers';
import type { Headers } from './headers';
import type { ServletService } from './servletServices';
import { send } from './transport';
import type { HttpMethod, HttpRequest } from './transport';

export type { HttpMethod } from './transport';
export type { ContentPage } from './contentPages';
export type { ServletService } from './servletServices';
export type { ChannelService } from './channelServices';

interface CallOptions {
  query?: Query;
  headers?: Headers;
  monitoring?: MonitoringTag;
}

interface ChannelOptions extends CallOptions {
  body?: object;
  /** Joined to the path as they are: text that a customer typed must be escaped by the caller. */
  pathParts?: string[];
  /** The answer's body comes as Base64 text. */
  binary?: boolean;
}

interface LoggedRequest extends Omit<HttpRequest, 'url'> {
  address: () => string;
  road: 'BAU' | 'BD';
  service: string;
  requestId: string;
  query?: Query;
  /** Whether the answer will be judged here. */
  raw?: boolean;
  level?: 'INFO' | 'DEBUG';
}

/**
 * Logs where a call goes and what status comes back, in the words that the bank's searches look for. Bodies, headers
 * and queries hold secrets: they stay out.
 */
async function sendLogged(call: LoggedRequest): Promise<FetchBlobResponse> {
  const { road, service, address, requestId, query, raw, level = 'INFO', ...request } = call;
  const { method } = request;
  await findAddress(service);
  const url = address();
  const log = (text: string, data?: unknown) => writeLog(level, `ProxyHttpService : ${road} ${text}`, data);
  const toServlet = road === 'BAU';
  log(`url Calling .. for serviceId ${service} ${toServlet ? '' : ', '}reqId ${requestId} ${method} ${url}`);
  const answer = await send({ ...request, url: withQuery(url, query) });
  const judged = raw ? `without ${toServlet ? 'extradata' : 'extractData'}` : 'before extractData';
  log(
    `Original http response ${judged} for reqId ${requestId} serviceId ${service} ${method} ${url} - Output:`,
    answer.respInfo.status,
  );
  return answer;
}

/**
 * The session is over: the login takes it from here, and the caller gets nothing. Of one that the customer has left by
 * now nobody need hear: they may be in the next.
 */
function leaveForLogin(reason: string, { respInfo }: FetchBlobResponse, isCurrent: () => boolean): undefined {
  writeLog('INFO', `ProxyHttpService : ${reason}`, respInfo.status);
  if (!isCurrent()) return;
  leaveSession();
  navigateByName('Login', { sessionExpired: true });
}

/** A servlet service. Gives nothing when the session has expired: then nothing was done. */
export async function callService<T = unknown[]>(
  service: ServletService | Path,
  body?: unknown,
  { query, headers, monitoring }: CallOptions = {},
): Promise<BauResponse<T> | undefined> {
  const requestId = createGUID();
  const isCurrent = thisSession();
  const answer = await sendLogged({
    road: 'BAU',
    service,
    requestId,
    method: 'POST',
    address: () => servletUrl(service),
    query,
    headers: { ...servletHeaders(requestId), ...monitoringHeaders(monitoring), ...headers },
    body: inputJson(JSON.stringify(body ?? null)),
  });
  const { expired, content } = judgeServlet<T>(answer);
  return expired ? leaveForLogin(expired, answer, isCurrent) : content;
}

interface RawOptions {
  method?: 'GET' | 'POST';
  query?: Query;
  monitoring?: MonitoringTag;
  binary?: boolean;
}

/** A servlet service, or the web gateway, that takes plain form fields and whose answer the caller judges. */
export const callServiceRaw = (
  service: ServletService | Path,
  fields?: Record<string, string>,
  { method = 'POST', query, monitoring, binary }: RawOptions = {},
): Promise<FetchBlobResponse> =>
  sendLogged({
    road: 'BAU',
    service,
    requestId: createGUID(),
    raw: true,
    method,
    address: () => servletUrl(service),
    query,
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
      Accept: '*/*',
      ...monitoringHeaders(monitoring),
    },
    body: fields && formFields(fields),
    binary,
  });

function sendToChannel(
  method: HttpMethod,
  service: ChannelService | Path,
  { body, query, headers, pathParts, monitoring, binary }: ChannelOptions,
  raw: boolean,
): Promise<FetchBlobResponse> {
  const requestId = createGUID();
  const withoutBody = method === 'GET' || (method === 'DELETE' && !body);
  return sendLogged({
    road: 'BD',
    service,
    requestId,
    raw,
    method,
    address: () => channelUrl(service, pathParts),
    query,
    headers: {
      'Content-Type': withoutBody ? 'application/x-www-form-urlencoded; charset=UTF-8' : 'application/json',
      ...channelHeaders(requestId),
      ...monitoringHeaders(monitoring),
      ...headers,
    },
    body: body && JSON.stringify(body),
    binary,
  });
}

/** A REST channel service whose answer the caller judges. */
export const callChannelRaw = (method: HttpMethod, service: ChannelService | Path, options: ChannelOptions = {}) =>
  sendToChannel(method, service, options, true);

/** A REST channel service. Gives nothing when the session has expired: then nothing was done. */
export async function callChannelPlainService<T = unknown>(
  method: HttpMethod,
  service: ChannelService | Path,
  options: ChannelOptions = {},
): Promise<ChannelResponse<T> | undefined> {
  const isCurrent = thisSession();
  const answer = await sendToChannel(method, service, options, false);
  const { expired, content } = judgeChannel<T>(answer, method);
  return expired ? leaveForLogin(expired, answer, isCurrent) : content;
}

/** A document of the content service, as it came. */
export const callCmsService = (
  page: ContentPage,
  { query, timeout, ...variant }: ContentVariant & { query?: Query; timeout?: number } = {},
): Promise<FetchBlobResponse> =>
  sendLogged({
    road: 'BAU',
    service: page,
    requestId: createGUID(),
    raw: true,
    level: isLeadPage(page) ? 'INFO' : 'DEBUG',
    method: 'GET',
    address: () => contentUrl(page, variant),
    query,
    timeout,
    headers: { Accept: '*/*' },
  });

/** Large files on a slow line take their time. */
const UPLOAD_TIMEOUT = 10 * 60_000;

/** Sends a file. Whatever the bank answers with an error status, the file isn't there. */
export async function requestUpload<T = unknown>(
  service: ChannelService | Path,
  body: FormData,
  { headers, monitoring, pathParts, query }: CallOptions & { pathParts?: string[] } = {},
): Promise<ChannelResponse<T> | undefined> {
  const requestId = createGUID();
  const isCurrent = thisSession();
  const answer = await sendLogged({
    road: 'BD',
    service,
    requestId,
    method: 'POST',
    address: () => channelUrl(service, pathParts),
    query,
    // The multipart body brings its own content type, with its boundary.
    headers: { ...channelHeaders(requestId), ...monitoringHeaders(monitoring), ...headers },
    body,
    timeout: UPLOAD_TIMEOUT,
  });
  const { expired, content } = judgeChannel<T>(answer, 'POST');
  if (expired) return leaveForLogin(expired, answer, isCurrent);
  const { respInfo } = answer;
  if (respInfo.status >= 400) throw new BankFailure('refused', { errors: content?.errors, respInfo });
  return content;
}

interface PostedForm {
  /** Form fields, as they travel. */
  body: string;
  cookie?: string;
}

/** A file at a whole address, as Base64 text; the `form` is sent where a page asks for it with one. */
export const downloadFile = (url: string, form?: PostedForm): Promise<FetchBlobResponse> =>
  send({
    method: form ? 'POST' : 'GET',
    url,
    body: form?.body,
    headers: form && {
      'Content-Type': 'application/x-www-form-urlencoded',
      ...(form.cookie && { cookie: form.cookie }),
    },
    binary: true,
  });
