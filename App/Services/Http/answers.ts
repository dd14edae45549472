import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse, FetchBlobResponse } from '../../Models/bank';
import type { HttpMethod } from './transport';

/** An answer judged: its content, or the news that the session is over. */
type Verdict<T> = { expired: true } | { expired: false; content: T };

const expired = { expired: true } as const;

function parse(answer: FetchBlobResponse): unknown {
  try {
    return answer.json();
  } catch {
    return undefined;
  }
}

const notOurs = ({ respInfo }: FetchBlobResponse) =>
  new BankFailure(respInfo.status >= 400 ? 'refused' : 'malformed', { respInfo });

/** A servlet has done it only with the one code "0" and a payload; the status plays no part. */
export function judgeServlet<T>(answer: FetchBlobResponse): Verdict<BauResponse<T>> {
  const envelope = parse(answer) as Partial<BauResponse<T>> | null | undefined;
  if (!envelope || typeof envelope !== 'object') {
    if (answer.respInfo.status === 500 && answer.data.includes('SESN0008E')) return expired;
    throw notOurs(answer);
  }
  const codes = String(envelope.returnCodeList ?? '');
  if (codes === '0' && envelope.objReturn) {
    return { expired: false, content: { returnDescList: [], ...envelope } as BauResponse<T> };
  }
  if (codes === '11') return expired;
  throw new BankFailure('refused', {
    returnCodeList: envelope.returnCodeList,
    returnDescList: envelope.returnDescList,
    errors: (envelope as ChannelResponse).errors,
    respInfo: answer.respInfo,
  });
}

const XML_PAGE = '<?xml version="1.0" encoding="utf-8"?>';

/**
 * A channel service refuses with `errors` and no `data`. A call that changes something at the bank must not take a
 * gateway's error page for its answer either.
 */
export function judgeChannel<T>(answer: FetchBlobResponse, method: HttpMethod): Verdict<ChannelResponse<T>> {
  const envelope = parse(answer) as ChannelResponse<T> | null | undefined;
  const { status } = answer.respInfo;
  if (envelope === undefined) {
    if (answer.data.includes(XML_PAGE)) return expired;
    throw notOurs(answer);
  }
  if (status === 409 || (status === 500 && /[eE]xpired/.test(answer.data))) return expired;
  const hasData = envelope?.data != null;
  const changes = method !== 'GET';
  if (!hasData && (envelope?.errors || (changes && status >= 400))) {
    throw new BankFailure('refused', { errors: envelope?.errors, respInfo: answer.respInfo });
  }
  return { expired: false, content: envelope ?? {} };
}
