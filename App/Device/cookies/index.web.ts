/** The session's own cookie is out of a page's reach: the bank takes it back at logout. */
export async function clearCookies(): Promise<void> {
  for (const cookie of document.cookie.split(/; */)) {
    const name = cookie.split('=', 1)[0];
    if (name) document.cookie = `${name}=; Path=/; Max-Age=0`;
  }
}
