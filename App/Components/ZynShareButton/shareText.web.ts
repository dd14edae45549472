import { copyText } from '../../Services/copyText';

/** Some desktop browsers can't share a text, so it is copied instead. */
export async function shareText(message: string): Promise<unknown> {
  const browser: Partial<Navigator> = navigator;
  return browser.share ? browser.share({ text: message }).catch(() => {}) : copyText(message);
}
