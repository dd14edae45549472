import { showMessage } from '../../Services/feedback';

/** Some desktop browsers can't share a text, so it is copied instead. */
export async function shareText(message: string): Promise<unknown> {
  const browser: Partial<Navigator> = navigator;
  if (browser.share) return browser.share({ text: message }).catch(() => {});
  await browser.clipboard?.writeText(message);
  return showMessage('success', 'Testo copiato');
}
