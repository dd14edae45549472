import CookieManager from '@preeternal/react-native-cookie-manager';
import { platform } from '../platform';
import type { Cookie } from './cookie';

export type { Cookie } from './cookie';

/** An iPhone keeps the cookies of its web views apart from those of requests: whatever is set counts for both. */
const stores = platform === 'ios' ? (['foundation', 'webKit'] as const) : ([undefined] as const);

/** Sets a cookie for the host of an address. */
export async function setCookie(address: string, cookie: Cookie): Promise<void> {
  for (const iosCookieStore of stores) {
    await CookieManager.set(address, { path: '/', ...cookie }, iosCookieStore && { iosCookieStore });
  }
}

/** The cookies that an answer has set, as its header tells them. */
export const cookiesAfter = ({ headers }: Response): string => headers.get('set-cookie') ?? '';

/** Empties the store that requests and web views share. */
export async function clearCookies(): Promise<void> {
  await CookieManager.clearAllStores();
}
