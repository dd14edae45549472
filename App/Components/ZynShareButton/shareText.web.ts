import { showMessage } from '../../Services/feedback';

/** Browsers of computers have nobody to hand a text to: there it is copied. */
export async function shareText(message: string): Promise<unknown> {
  const browser: Partial<Navigator> = navigator;
  if (browser.share) return browser.share({ text: message }).catch(() => {});
  await browser.clipboard?.writeText(message);
  return showMessage('success', 'Testo copiato');
}
