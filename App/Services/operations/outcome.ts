import { BankFailure, isBankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse } from '../../Models/bank';

/** What either back end answers; nothing when the session has expired. */
export type Answer<Content> = ChannelResponse<Content> | BauResponse<Content> | undefined;

/** Why the customer was not even asked to confirm. */
export type Unasked =
  /** The bank would not prepare it. */
  | 'unprepared'
  /** It has prepared something else than what they have seen. */
  | 'changed';

/** What has become of an operation. There is no fourth outcome. */
export type Outcome<Content = unknown> =
  /** The bank has done it, and says so. */
  | { kind: 'done'; content?: Content }
  /** The bank has not done it. Without a failure the session has expired, and the customer sees the login. */
  | { kind: 'refused'; failure?: unknown; unasked?: Unasked }
  /** Nobody knows: the customer has to look before they try again. */
  | { kind: 'unknown'; failure: unknown };

export type NotDone = Exclude<Outcome<never>, { kind: 'done' }>;

/** The gateway has waited for the partner bank in vain: its answer is an error, and nobody knows what was done. */
const PARTNER_SILENT = '015GTTMO_001';

/** What a call that failed has left behind: only the bank's own no is a no. */
export const judgeFailure = (failure: unknown): Outcome<never> =>
  isBankFailure(failure) && failure.kind === 'refused' && failure.code !== PARTNER_SILENT
    ? { kind: 'refused', failure }
    : { kind: 'unknown', failure };

/** The part of an answer that features read. An answer may come with data and errors at once: then the errors count. */
export function read<Content>(answer: Answer<Content>): Outcome<Content> {
  if (!answer) return { kind: 'refused' };
  const content = ('objReturn' in answer ? answer.objReturn : answer.data) ?? undefined;
  const errors = 'errors' in answer ? answer.errors : undefined;
  if (errors?.length) return judgeFailure(new BankFailure('refused', { errors, data: content }));
  return { kind: 'done', content };
}

interface WithMessage {
  messageResponse?: { code?: string | null } | null;
}

/** Anything else comes from somebody on the way who has taken the bank's place. */
const isEnvelope = (answer: object) => ['objReturn', 'data', 'errors'].some((part) => part in answer);

/** Whether the answer of an execute call says success. `isDone` knows where this service says it. */
export function judge<Content>(answer: Answer<Content>, isDone?: (content: Content) => boolean): Outcome<Content> {
  const outcome = read(answer);
  if (outcome.kind !== 'done' || !answer) return outcome;
  if (!isEnvelope(answer)) return judgeFailure(new BankFailure('malformed'));
  const { content } = outcome;
  const code = (content as WithMessage | undefined)?.messageResponse?.code;
  const says = isDone ? content !== undefined && isDone(content) : code == null || code === 'OK';
  return says ? outcome : judgeFailure(new BankFailure('refused', { data: content }));
}
