import type { BankAnswer } from './bank';

/** Thrown by a service for an invalid request: the bank answers with status 400 and the message. */
export class BadRequest extends Error {}

export const json = (body: unknown, status = 200, headers: Record<string, string> = {}): BankAnswer => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8', ...headers },
  body: JSON.stringify(body),
});

const css = 'body{margin:0 auto;max-width:560px;padding:32px 20px;color:#1d3032;font:16px/1.6 system-ui,sans-serif}';

const escapeHtml = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Makes a web page. `content` is HTML, so the caller must escape it; `title` is plain text. */
export const html = (
  status: number,
  title: string,
  content = '',
  headers: Record<string, string> = {},
): BankAnswer => ({
  status,
  headers: { 'content-type': 'text/html; charset=utf-8', ...headers },
  body: `<!doctype html><html lang="it"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escapeHtml(title)}</title><style>${css}</style><body><h1>${escapeHtml(title)}</h1>${content}</body></html>`,
});

/** A servlet's success answer. The app reads the values in `objReturn` by their position. */
export const done = (...objReturn: unknown[]): BankAnswer =>
  json({ objReturn, returnCodeList: ['0'], returnDescList: [] });

/** A servlet's error answer. */
export const refused = (description: string, code = '12', errors?: { errorCode: string }[]): BankAnswer =>
  json({ objReturn: null, returnCodeList: [code], returnDescList: [description], errors });

/** A channel service's success answer. Channel services are those under `/digitalbank`. */
export const data = (payload: unknown): BankAnswer => json({ data: payload, errors: null, warnings: null, info: null });

/** A channel service's error answer. */
export const error = (errorCode: string, errorDescription = '', status = 200): BankAnswer =>
  json({ data: null, errors: [{ errorCode, errorDescription }] }, status);

export const OK = { messageResponse: { code: 'OK' } };
