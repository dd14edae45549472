import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse, FetchBlobResponse } from '../../Models/bank';
import type { HttpMethod } from './transport';

/** An answer judged: its content, or the news that the session is over, in the words of the log. */
type Verdict<T> = { expired: string; content?: undefined } | { expired?: undefined; content: T };

function parse(answer: FetchBlobResponse): Record<string, unknown> | undefined {
  try {
    const parsed = answer.json();
    return parsed && typeof parsed === 'object' ? (parsed as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

/** A gateway that got no answer from behind it knows as little as a dead line whether the bank has done it. */
const NOBODY_KNOWS = [502, 504];

const kindOf = (status: number) => (NOBODY_KNOWS.includes(status) ? 'noAnswer' : 'refused');

const notOurs = ({ respInfo }: FetchBlobResponse) =>
  new BankFailure(respInfo.status >= 400 ? kindOf(respInfo.status) : 'malformed', { respInfo });

const errorStatusOf = ({ respInfo: { status } }: FetchBlobResponse) => (status >= 400 ? { errorStatus: status } : {});

/** A servlet answers a question with the one code "0" and a payload; the status plays no part. */
export function judgeServlet<T>(answer: FetchBlobResponse): Verdict<BauResponse<T>> {
  const envelope = parse(answer) as Partial<BauResponse<T>> | undefined;
  const { respInfo } = answer;
  if (!envelope) {
    if (respInfo.status === 500 && answer.data.includes('SESN0008E')) return { expired: 'BAU extractData Error 500' };
    throw notOurs(answer);
  }
  const codes = String(envelope.returnCodeList ?? '');
  if (codes === '0' && envelope.objReturn) {
    const returnDescList = envelope.returnDescList ?? [];
    return { content: { ...envelope, returnDescList, ...errorStatusOf(answer) } as BauResponse<T> };
  }
  if (codes === '11') return { expired: 'BAU extractData http response Code SessionExpired' };
  const { returnCodeList, returnDescList, objReturn: data } = envelope;
  throw new BankFailure('refused', { returnCodeList, returnDescList, respInfo, data });
}

const XML_PAGE = '<?xml version="1.0" encoding="utf-8"?>';

/**
 * A channel service refuses with `errors` and no `data`. A call that changes something at the bank must not take a
 * gateway's error page for its answer either.
 */
export function judgeChannel<T>(answer: FetchBlobResponse, method: HttpMethod): Verdict<ChannelResponse<T>> {
  const envelope = parse(answer) as ChannelResponse<T> | undefined;
  const { respInfo } = answer;
  const { status } = respInfo;
  if (!envelope) {
    if (answer.data.includes(XML_PAGE)) return { expired: 'BD extractData Error session' };
    throw notOurs(answer);
  }
  if (status === 409 || (status === 500 && /[eE]xpired/.test(answer.data))) {
    return { expired: 'BD extractData Error session expired' };
  }
  const { data, errors } = envelope;
  if (data == null && errors) throw new BankFailure('refused', { errors, respInfo });
  if (method === 'GET' || status < 400) return { content: envelope };
  if (data == null || NOBODY_KNOWS.includes(status)) throw notOurs(answer);
  // What comes with an error status is no success, although nothing in it may say so.
  return {
    content: {
      ...envelope,
      ...errorStatusOf(answer),
      errors: errors?.length ? errors : [{ errorCode: String(status) }],
    },
  };
}
