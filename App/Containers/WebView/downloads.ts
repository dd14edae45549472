import { reportFailure } from '../../Services/failures';
import { savePdf } from '../../Services/files';
import { downloadFile } from '../../Services/Http';
import { withLoader } from '../../Services/loader';
import { writeLog } from '../../Services/logging';
import { thisSession } from '../../Services/thisSession';
import { isBankPage, isTrustedPage, toWebAddress } from '../../Utils/webAddress';
import { pdfNameOf } from './addresses';
import { resubmit } from './pageScripts';
import type { RedirectForm } from './pageScripts';

const reportDownloadFailure = (log: string, error: unknown): void =>
  reportFailure(error, { log, banner: 'Errore durante il download del pdf' });

/**
 * Runs a download. Call `isCurrent` after the answer: another customer may have logged in, who must see neither the
 * document nor a failure.
 */
function runDownload(message: string, work: (isCurrent: () => boolean) => Promise<void>): Promise<void> {
  const isCurrent = thisSession();
  return withLoader(
    work(isCurrent).catch((error) => {
      if (isCurrent()) reportDownloadFailure(message, error);
    }),
  );
}

export const downloadPdf = (address: string): Promise<void> =>
  runDownload('downloadPdfResourceFromUrl error', async (isCurrent) => {
    const { data, respInfo } = await downloadFile(toWebAddress(address) ?? address);
    if (respInfo.status >= 400) throw new Error(`Status ${respInfo.status}`);
    if (isCurrent()) await savePdf(data, pdfNameOf(address));
  });

interface FormMessage extends RedirectForm {
  cookie?: string;
}

/**
 * Requests the target of a form of the bank's pages. A PDF opens in the app. For anything else, the page sends the form
 * itself, as pages of other sites always do: the app's requests carry the customer's session, and a partner's server
 * could redirect them to the bank.
 */
const followForm = (form: FormMessage, from: string, runScript: (script: string) => void): Promise<void> =>
  runDownload('WebViewScreen download pdf Error', async (isCurrent) => {
    const { origin } = new URL(from);
    const target = toWebAddress(new URL(form.action, origin).href);
    if (!target) throw new Error('No address of a web page');
    if (!isBankPage(from)) return runScript(resubmit(form, origin));
    const { data, respInfo } = await downloadFile(target, {
      body: new URLSearchParams(form.inputs.map(({ name, value }) => [name, value])).toString(),
      // The page's cookies are sent only to the page's own site.
      cookie: new URL(target).origin === origin ? form.cookie : undefined,
    });
    if (!isCurrent()) return;
    const { status, headers } = respInfo;
    if (status < 200 || status > 299) throw new Error(`Status ${status}`);
    const [type] = (headers['content-type'] ?? '').split(';', 1);
    if (type !== 'application/pdf') return runScript(resubmit(form, origin));
    writeLog('INFO', 'WebViewScreen download pdf', { status, type });
    await savePdf(data, 'contratto');
  });

interface BlobMessage {
  error: string | null;
  base64String: string | null;
}

async function saveBlob(text: string): Promise<void> {
  try {
    const { error, base64String }: BlobMessage = JSON.parse(text);
    if (error) return reportDownloadFailure('Webview pdf download, error inside webview code', error);
    await savePdf(base64String, 'documento');
  } catch (error) {
    reportDownloadFailure('WebViewScreen download pdf Error handling blob encoding', error);
  }
}

function parseForm(text: string): FormMessage | undefined {
  try {
    const form: Partial<FormMessage> | null = JSON.parse(text);
    return typeof form?.action === 'string' ? { ...form, action: form.action, inputs: form.inputs ?? [] } : undefined;
  } catch {
    return undefined;
  }
}

const FORM = 'filedownload-';
const BLOB = 'filedownloadblob-';

interface PageMessage {
  text: string;
  /** The address of the page that has sent the message. */
  from: string;
  /** The address that the app has opened in the web view. */
  uri?: string | null;
  runScript: (script: string) => void;
}

/**
 * Downloads the document that a web page asks the app to open. Ignores messages from pages that the app doesn't trust.
 */
export async function receiveMessage({ text, from, uri, runScript }: PageMessage): Promise<void> {
  if (!isTrustedPage(from, uri)) return;
  const at = text.indexOf(FORM);
  if (at >= 0) {
    const form = parseForm(text.slice(at + FORM.length));
    if (form) await followForm(form, from, runScript);
  } else if (text.startsWith(BLOB)) {
    await saveBlob(text.slice(BLOB.length));
  }
}
