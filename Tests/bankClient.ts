import type { Bank } from '../Sandbox/bank';
import { readTokenFile } from '../App/Utils/tokenFile';

// For tests that send requests to the sandbox's bank directly, without the app.

/** Returns a function that sends requests to the bank. It keeps the bank's cookies, as a browser does. */
export function createClient(bank: Bank) {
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
  const call = createClient(bank);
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

/** Activates a token for the logged-in customer, and returns its seed, with which the test can sign operations. */
export async function activateToken(bank: Bank, call: ReturnType<typeof createClient>) {
  const deviceInfo = { rsaInfo: { aliasDevice: 'Casa@12345', deviceId: 'phone' } };
  const prepared = await call('POST', TOKENS, { deviceInfo });
  const code = lastCode(bank);
  const rsaInfo = { ...deviceInfo.rsaInfo, ...prepared.data.deviceInfo.rsaInfo };
  const { data } = await call('POST', `${TOKENS}/000000`, { authData: code, deviceInfo: { rsaInfo } });
  const token = readTokenFile(data.deviceInfo.rsaInfo.rivedoToken, code, 'phone');
  if (typeof token === 'string') throw new Error(token);
  return token.seed;
}
