import type { Cookie } from './cookie';

export type { Cookie } from './cookie';

/** Does nothing for addresses other than the app's own: browsers don't let a page set cookies for them. */
export async function setCookie(address: string, { name, value, expires }: Cookie): Promise<void> {
  if (new URL(address).origin !== window.location.origin) return;
  const until = expires ? `; Expires=${new Date(expires).toUTCString()}` : '';
  document.cookie = `${name}=${value}; Path=/; SameSite=Lax${until}`;
}

/** Returns all cookies that the page can read: browsers don't show scripts which cookies a response has set. */
export const cookiesAfter = (_answer: Response): string => document.cookie;

/** Browsers hide the session's cookie from scripts. The bank deletes the cookie at logout. */
export const clearsSessionCookie: boolean = false;

export async function clearCookies(): Promise<void> {
  for (const cookie of document.cookie.split(/; */)) {
    const name = cookie.split('=', 1)[0];
    if (name) document.cookie = `${name}=; Path=/; Max-Age=0`;
  }
}
