import type { Bank } from '../Sandbox/bank';
import { readTokenFile } from '../App/Utils/tokenFile';

/** The sandbox's bank as it is called from outside, without the app. */

/** A phone or browser: it keeps the bank's cookies and speaks JSON. */
export function visitor(bank: Bank) {
  let cookie = '';
  return async (method: string, url: string, body?: unknown, headers: Record<string, string> = {}) => {
    const isForm = body instanceof URLSearchParams;
    const answer = await bank.handle({
      method,
      url,
      headers: {
        ...headers,
        cookie,
        'content-type': isForm ? 'application/x-www-form-urlencoded' : 'application/json',
      },
      body: isForm ? body.toString() : JSON.stringify(body),
    });
    cookie = answer.headers['set-cookie']?.split(';')[0] ?? cookie;
    const text = String(answer.body);
    return { status: answer.status, cookie, ...(text.startsWith('{') ? JSON.parse(text) : {}) };
  };
}

export const LOGIN = '/digitalbank/LoginMng/rest/public/login/V1/credentials';
const TOKENS = '/digitalbank/OTPMng/rest/otp/V1/tokens';

export const credentials = (username: string, password = 'Segreta1', more = {}) => ({
  psd2Login: { username, password: btoa(password), ...more },
});
export const gateway = (username: string) => new URLSearchParams({ username, password: 'Segreta1' });
export const lastCode = (bank: Bank) => bank.outbox[0]?.code ?? '';

export async function enter(bank: Bank, username: string) {
  const call = visitor(bank);
  const first = await call('POST', LOGIN, credentials(username));
  if (first.data.messageResponse.code === 'SMS') {
    const { correlationId } = first.data;
    await call(
      'POST',
      `${LOGIN}/000000`,
      { correlationId, psd2Login: { otpMethod: 'SMS' } },
      { 'x-otp': lastCode(bank) },
    );
  }
  await call('POST', '/pkmslogin.form', gateway(username));
  return call;
}

/** Makes the caller's phone one that signs. */
export async function enrol(bank: Bank, call: ReturnType<typeof visitor>) {
  const deviceInfo = { rsaInfo: { aliasDevice: 'Casa@12345', deviceId: 'phone' } };
  const prepared = await call('POST', TOKENS, { deviceInfo });
  const code = lastCode(bank);
  const rsaInfo = { ...deviceInfo.rsaInfo, ...prepared.data.deviceInfo.rsaInfo };
  const { data } = await call('POST', `${TOKENS}/000000`, { authData: code, deviceInfo: { rsaInfo } });
  const token = readTokenFile(data.deviceInfo.rsaInfo.rivedoToken, code, 'phone');
  if (typeof token === 'string') throw new Error(token);
  return token.seed;
}
