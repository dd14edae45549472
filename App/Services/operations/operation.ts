import type { Answer } from './outcome';
import type { Proof } from './proof';
import type { Ready } from './run';

interface Calls<Input, Prepared, Done> {
  /** What the record of who confirmed what, and how, calls it. Without a name there is no record. */
  fraudName?: (input: Input) => string;
  /** Does it. Everything comes from `ready`, which is what the customer saw; the proof's headers always go along. */
  execute: (ready: Ready<Input, Prepared>, proof: Proof) => Promise<Answer<Done>>;
  /** Where the service says success otherwise than by "OK". */
  isDone?(content: Done): boolean;
  /**
   * Reads again what the operation changes: after it, and before another attempt when nobody knows whether it was done.
   * `null` where the app shows nothing of it, or the screen reads it by itself.
   */
  refresh: ((input: Input) => Promise<unknown>) | null;
}

/** Where the bank wants to know beforehand. It answers with what it makes of it, and the operation's `correlationId`. */
type Preparation<Input, Prepared> = [Prepared] extends [undefined]
  ? { prepare?: undefined }
  : { prepare: (input: Input) => Promise<Answer<Prepared>> };

/** The key data, in the bank's order: the phone signs it. */
type Signs<Input, Prepared> = (ready: Ready<Input, Prepared>) => Record<string, string>;

/** For codes that a service of its own judges before anything is executed. */
type CheckCode<Input> = (code: string, input: Input) => Promise<unknown>;

/**
 * An operation that changes something at the bank. It is declared beside its feature's service, outside of all
 * components: what it works with comes in as `input`, whole, when the customer wants it done. `Prepared` is what the bank
 * answers beforehand, where it is asked.
 */
export type Operation<Input, Prepared = undefined, Done = unknown> = Calls<Input, Prepared, Done> &
  Preparation<Input, Prepared> &
  (
    | { confirmedBy: 'signature'; signs: Signs<Input, Prepared> }
    | { confirmedBy: 'code'; checkCode?: CheckCode<Input> }
    /** Holders of an account sign, everybody else gets a code. */
    | { confirmedBy: 'signatureOrCode'; signs: Signs<Input, Prepared>; checkCode?: CheckCode<Input> }
    /** For the few that the bank does without a proof. */
    | { confirmedBy: 'tap' }
  );
