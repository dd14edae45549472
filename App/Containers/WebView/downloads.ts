import { reportFailure } from '../../Services/failures';
import { savePdf } from '../../Services/files';
import { downloadFile } from '../../Services/Http';
import { withLoader } from '../../Services/loader';
import { writeLog } from '../../Services/logging';
import { isTrustedPage, toWebAddress } from '../../Utils/webAddress';
import { pdfNameOf } from './addresses';
import { resubmit } from './pageScripts';
import type { RedirectForm } from './pageScripts';

const tellFailure = (log: string, error: unknown): void =>
  reportFailure(error, { log, banner: 'Errore durante il download del pdf' });

const tryTo = (message: string, work: () => Promise<void>): Promise<void> =>
  withLoader(work().catch((error) => tellFailure(message, error)));

export const downloadPdf = (address: string): Promise<void> =>
  tryTo('downloadPdfResourceFromUrl error', async () => {
    const { data, respInfo } = await downloadFile(toWebAddress(address) ?? address);
    if (respInfo.status >= 400) throw new Error(`Status ${respInfo.status}`);
    await savePdf(data, pdfNameOf(address));
  });

interface FormMessage extends RedirectForm {
  cookie?: string;
}

/** Asks for what a page's form leads to: a document opens, anything else is the page's own business again. */
const followForm = (form: FormMessage, from: string, run: (script: string) => void): Promise<void> =>
  tryTo('WebViewScreen download pdf Error', async () => {
    const { origin } = new URL(from);
    const target = toWebAddress(new URL(form.action, origin).href);
    if (!target) throw new Error('No address of a web page');
    const { data, respInfo } = await downloadFile(target, {
      body: new URLSearchParams(form.inputs.map(({ name, value }) => [name, value])).toString(),
      // The page's cookies are for its own address.
      cookie: new URL(target).origin === origin ? form.cookie : undefined,
    });
    const { status, headers } = respInfo;
    if (status < 200 || status > 299) throw new Error(`Status ${status}`);
    const [type] = (headers['content-type'] ?? '').split(';', 1);
    if (type !== 'application/pdf') return run(resubmit(form));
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
    if (error) return tellFailure('Webview pdf download, error inside webview code', error);
    await savePdf(base64String, 'documento');
  } catch (error) {
    tellFailure('WebViewScreen download pdf Error handling blob encoding', error);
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
  /** The address of the page that sends it. */
  from: string;
  /** What the app has opened. */
  uri?: string | null;
  /** Runs a script in the page. */
  run: (script: string) => void;
}

/** Pages hand documents to the app. What strangers say is not heard. */
export async function receiveMessage({ text, from, uri, run }: PageMessage): Promise<void> {
  if (!isTrustedPage(from, uri)) return;
  const at = text.indexOf(FORM);
  if (at >= 0) {
    const form = parseForm(text.slice(at + FORM.length));
    if (form) await followForm(form, from, run);
  } else if (text.startsWith(BLOB)) {
    await saveBlob(text.slice(BLOB.length));
  }
}
