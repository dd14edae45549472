import type { Answer } from './outcome';
import type { PartnerHeader, Proof } from './proof';
import type { Ready } from './run';

interface Calls<Input, Prepared, Done> {
  /**
   * Names what the operation does. After a lost answer the customer is asked before any other order of the same kind:
   * two operations that do the same have the same kind.
   */
  kind: string;
  /** It moves money: the question also comes after the app was closed and opened again. */
  isPayment?: boolean;
  /** What the record of who confirmed what, and how, calls it. Without a name there is no record. */
  fraudName?: (input: Input) => string | undefined;
  /** Does it. Everything comes from `ready`, which is what the customer saw; the proof's headers always go along. */
  execute: (ready: Ready<Input, Prepared>, proof: Proof) => Promise<Answer<Done>>;
  /** Where the service says success otherwise than by "OK". What it says instead comes with the problem, as `content`. */
  isDone?(content: Done): boolean;
  /**
   * How this service alone says that the password or the code is wrong: looked for in the bank's code and, a blank
   * behind it, its words. What all services share is known: F9011, F9012, F9014.
   */
  wrongProof?: RegExp;
  /**
   * Customers of the partner bank also send "X-Pin", "X-Payload" and "X-RsaSerial", where the phone has something to sign.
   * This is for services that want fewer of them, or want them from `everybody`.
   */
  partnerHeaders?: readonly PartnerHeader[] | 'everybody';
  /** Idempotent: after a lost answer the customer can try again without having checked. */
  isRepeatable?: boolean | ((input: Input) => boolean);
  /**
   * Reads again what the operation changes: after it, and before another attempt when nobody knows whether it was done.
   * `renewReads` does it for what screens read, `refreshProducts` and its kin for the store. `null` where the app shows
   * nothing of it.
   */
  refresh: ((input: Input) => Promise<unknown>) | null;
}

/** What most services answer beforehand: `Correlated & { fee: number }` where there is more to it. */
export interface Correlated {
  correlationId?: string | null;
}

type Identifier<Prepared> = (prepared: Prepared) => string | null | undefined;

/**
 * Where the bank wants to know beforehand. It answers with what it makes of it, and with a name for the operation: under
 * one name it is done once, however often it is sent. Without the name nothing is executed.
 */
type Preparation<Input, Prepared> = [Prepared] extends [undefined]
  ? { prepare?: undefined; correlationId?: undefined }
  : { prepare: (input: Input) => Promise<Answer<Prepared>> } & (Prepared extends Correlated
      ? { correlationId?: Identifier<Prepared> | null }
      : /** Where the name stands; `null` for services that give none, as the servlets. */
        { correlationId: Identifier<Prepared> | null });

/** The key data, in the bank's order: the phone signs it. */
type Signs<Input, Prepared> = (ready: Ready<Input, Prepared>) => Record<string, string | null>;

/** For codes that a service of its own judges before anything is executed. */
type CheckCode<Input> = (code: string, input: Input) => Promise<unknown>;

/**
 * An operation that changes something at the bank. It is declared beside its feature's service, outside of all
 * components: what it works with comes in as `input`, whole, when the customer wants it done. `Prepared` is what the bank
 * answers beforehand, where it is asked; `Done` what the execute call answers.
 *
 * After a lost answer an unchanged input is the same order, and goes out under the same name. So it holds what the customer
 * has chosen, and no balances (`ChosenAccount`). What the bank has answered on the way, with keys that are new each time,
 * stands apart in `fromBank`, which doesn't count.
 *
 *     export const cardLimit: Operation<{ card: DebitCard; limit: number }, Correlated> = {
 *       kind: 'cardLimit',
 *       confirmedBy: 'signature',
 *       prepare: ({ card, limit }) =>
 *         callChannelPlainService('POST', 'CardLimits', { body: { card: card.cardId, limit, ...getDeviceRequestData(deviceRecord()) } }),
 *       signs: ({ input: { card, limit } }) => ({ a: lastFour(card.maskedPan), b: String(limit) }),
 *       execute: ({ input: { card, limit }, correlationId }, { headers, security }) =>
 *         callChannelPlainService('PUT', 'CardLimits', { headers, body: { card: card.cardId, limit, correlationId, security } }),
 *       wrongProof: /G0507/,
 *       refresh: refreshProducts,
 *     };
 */
export type Operation<Input, Prepared = undefined, Done = unknown> = Calls<Input, Prepared, Done> &
  Preparation<Input, Prepared> &
  (
    | { confirmedBy: 'signature'; signs: Signs<Input, Prepared> }
    /** With `signs` the phone signs as well, where it can: the service reads the proof's `signature`. */
    | { confirmedBy: 'code'; signs?: Signs<Input, Prepared>; checkCode?: CheckCode<Input> }
    /** Holders of an account sign, everybody else gets a code. */
    | { confirmedBy: 'signatureOrCode'; signs: Signs<Input, Prepared>; checkCode?: CheckCode<Input> }
    /** For the few that the bank does without a proof. */
    | { confirmedBy: 'tap' }
  );
