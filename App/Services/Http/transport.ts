import { BankFailure } from '../../Models/bank';
import type { FetchBlobResponse } from '../../Models/bank';
import { settings } from '../../Utils/settings';

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface HttpRequest {
  method: HttpMethod;
  url: string;
  headers?: Record<string, string>;
  body?: string | FormData;
  /** The body comes as Base64 text. */
  binary?: boolean;
  timeout?: number;
}

function toBase64(bytes: ArrayBuffer): string {
  let text = '';
  const all = new Uint8Array(bytes);
  // In slices: the arguments of one call have a limit.
  for (let at = 0; at < all.length; at += 0x8000) text += String.fromCharCode(...all.subarray(at, at + 0x8000));
  return btoa(text);
}

/** The one place that touches the network. Every status is an answer; only silence rejects. */
export async function send(request: HttpRequest): Promise<FetchBlobResponse> {
  const { method, url, headers, body, binary, timeout = settings.requestTimeout } = request;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(url, { method, headers, body, credentials: 'include', signal: abort.signal });
    const data = binary ? toBase64(await answer.arrayBuffer()) : await answer.text();
    const respInfo = { status: answer.status, headers: Object.fromEntries(answer.headers.entries()) };
    return { data, respInfo, json: () => JSON.parse(data) };
  } catch (cause) {
    throw new BankFailure('noAnswer', { cause });
  } finally {
    clearTimeout(timer);
  }
}
