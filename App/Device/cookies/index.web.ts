import type { Cookie } from './cookie';

export type { Cookie } from './cookie';

/** A page can set cookies for its own address only. */
export async function setCookie(address: string, { name, value, expires }: Cookie): Promise<void> {
  if (new URL(address).origin !== window.location.origin) return;
  const until = expires ? `; Expires=${new Date(expires).toUTCString()}` : '';
  document.cookie = `${name}=${value}; Path=/; SameSite=Lax${until}`;
}

/** A page isn't told what an answer has set, only what there is now. */
export const cookiesAfter = (_answer: Response): string => document.cookie;

/** The session's own cookie is out of a page's reach: the bank takes it back at logout. */
export async function clearCookies(): Promise<void> {
  for (const cookie of document.cookie.split(/; */)) {
    const name = cookie.split('=', 1)[0];
    if (name) document.cookie = `${name}=; Path=/; Max-Age=0`;
  }
}
