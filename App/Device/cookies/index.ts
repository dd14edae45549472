import CookieManager from '@preeternal/react-native-cookie-manager';
import { platform } from '../platform';
import type { Cookie } from './cookie';

export type { Cookie } from './cookie';

/** iPhones store the cookies of web views and those of requests separately, so each cookie is set in both stores. */
const stores = platform === 'ios' ? (['foundation', 'webKit'] as const) : ([undefined] as const);

export async function setCookie(address: string, cookie: Cookie): Promise<void> {
  for (const iosCookieStore of stores) {
    await CookieManager.set(address, { path: '/', ...cookie }, iosCookieStore && { iosCookieStore });
  }
}

/** Returns the response's `set-cookie` header, or an empty text without one. */
export const cookiesAfter = ({ headers }: Response): string => headers.get('set-cookie') ?? '';

/** Whether `clearCookies` also deletes the cookie of the bank's session. */
export const clearsSessionCookie: boolean = true;

export async function clearCookies(): Promise<void> {
  await CookieManager.clearAllStores();
}
