import { BankFailure } from '../Models/bank';
import { actions, store } from '../Store';
import { settings } from '../Utils/settings';
import { reportFailure } from './failures';
import type { Report } from './failures';
import { savePdf } from './files';
import { callChannelRaw, callServiceRaw, downloadFile } from './Http';
import type { ChannelService, HttpMethod, ServletService } from './Http';
import type { Path } from './Http/addresses';
import { withLoader } from './loader';
import { thisSession } from './thisSession';

type ChannelOptions = Omit<NonNullable<Parameters<typeof callChannelRaw>[2]>, 'binary'>;
type ServletOptions = Omit<NonNullable<Parameters<typeof callServiceRaw>[2]>, 'binary'>;

/** Where the bank keeps a document, and what its file is to be called, without ".pdf". */
export type BankPdf = { name: string } & (
  | (ChannelOptions & {
      channel: ChannelService | Path;
      method?: HttpMethod;
      /** The service says what it sends: anything but a PDF is an error, whatever it looks like. */
      isLabelled?: boolean;
    })
  | (ServletOptions & { servlet: ServletService | Path; fields?: Record<string, string> })
  /** On the bank's public site, for everybody. */
  | { site: Path }
);

/** The bank has answered without a document. */
export class NoPdf extends Error {
  constructor() {
    super('No pdf present in the response');
  }
}

function ask(pdf: BankPdf) {
  if ('site' in pdf) return downloadFile(settings.publicDocumentsURL + pdf.site);
  const options = { ...pdf, binary: true };
  return 'servlet' in options
    ? callServiceRaw(options.servlet, options.fields, options)
    : callChannelRaw(options.method ?? 'GET', options.channel, options);
}

/** Rejects when the bank sends something else than a document, or when it can't be saved. */
export async function openPdf(pdf: BankPdf): Promise<void> {
  const isCurrent = thisSession();
  // What went wrong before is no answer to this.
  store.dispatch(actions.closeFeedback());
  const { data, respInfo } = await ask(pdf);
  const { status, headers } = respInfo;
  const isPdf = !('isLabelled' in pdf && pdf.isLabelled) || headers['content-type']?.includes('application/pdf');
  if (status !== 200) throw new BankFailure('refused', { respInfo });
  if (!data || !isPdf) throw new NoPdf();
  // The next customer must not see it.
  if (isCurrent()) await savePdf(data, pdf.name);
}

/**
 * Shows the customer a document of the bank's, and tells them when that fails. Says whether it was done:
 *
 *     await openBankPdf({ site: '/documenti/trasparenza/PYCIBA.pdf', name: 'PYCIBA' }, { log: 'ko download PYCIBA.pdf' });
 *
 * Where the bank has to be asked first, a function finds the document; it finds nothing when the session has expired.
 * `failure` is a function where it matters what has failed: the bank refuses with a `BankFailure`.
 */
export function openBankPdf(
  pdf: BankPdf | (() => Promise<BankPdf | undefined>),
  failure: Report | ((error: unknown) => Report) = {},
): Promise<boolean> {
  const isCurrent = thisSession();
  async function open(): Promise<boolean> {
    const found = typeof pdf === 'function' ? await pdf() : pdf;
    if (found) await openPdf(found);
    return !!found;
  }
  return withLoader(
    open().catch((error: unknown) => {
      if (isCurrent()) {
        const report = typeof failure === 'function' ? failure(error) : failure;
        reportFailure(error, { banner: 'Si è verificato un problema nel salvare il documento', ...report });
      }
      return false;
    }),
  );
}
