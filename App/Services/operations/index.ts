import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { writeLog } from '../logging';
import { calcPassApp, generateExecuteData } from '../security';
import { isTypedPassword } from '../session';
import type { Answer } from './outcome';
import { proofByCode, proofBySignature } from './proof';
import type { Proof } from './proof';
import { createRun } from './run';
import type { Ready, Run, Way } from './run';

export type { Outcome } from './outcome';
export { refreshAccount, refreshDossiers, refreshProducts } from './refresh';

/** What the customer confirms with. */
export type Given = { password: string; biometrics?: true } | { confirmationCode: string };

interface Calls<Input, Prepared, Done> {
  /** What the record of who confirmed what, and how, calls it. Without a name there is no record. */
  fraudName?: (input: Input) => string;
  /** Does it. Everything comes from `ready`, which is what the customer saw; the proof's headers always go along. */
  execute: (ready: Ready<Input, Prepared>, proof: Proof) => Promise<Answer<Done>>;
  /** Where the service says success otherwise than by "OK". */
  isDone?(content: Done): boolean;
  /** Reads again what the operation changes: after it, and before another attempt when nobody knows whether it was done. */
  refresh?: (input: Input) => Promise<unknown>;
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

function wayOf(confirmedBy: Operation<unknown>['confirmedBy']): Way {
  if (confirmedBy !== 'signatureOrCode') return confirmedBy;
  return userSelectors.getIsBancario(store.getState()) ? 'signature' : 'code';
}

/** A password that travels is the bank's to judge, and a finger needs none. */
const isTheirs = ({ password, biometrics }: { password: string; biometrics?: true }): boolean =>
  !!biometrics || !!userSelectors.getBDNdgKRT(store.getState()) || isTypedPassword(password);

function methodOf(given: Given): string {
  if ('confirmationCode' in given) return 'otp sms';
  return given.biometrics ? 'biometrics' : 'password';
}

export type OperationRun<Input, Prepared, Done> = Run<Input, Prepared, Done, Given, Proof>;

/** Starts the road that every operation takes: prepare, show, confirm, sign, execute, outcome. */
export function startRun<Input, Prepared, Done>(
  operation: Operation<Input, Prepared, Done>,
): OperationRun<Input, Prepared, Done> {
  /** A code works once: after a failed execute call the customer needn't have another one sent. */
  let accepted: { ready: unknown; code: string } | undefined;

  async function checkCode(ready: Ready<Input, Prepared>, code: string): Promise<void> {
    if (!('checkCode' in operation) || (accepted?.ready === ready && accepted.code === code)) return;
    const answer = await operation.checkCode?.(code, ready.input);
    // The session has expired: nobody has judged the code, and there is no failure to speak of.
    if (!answer) return Promise.reject(undefined);
    accepted = { ready, code };
  }

  async function prove(ready: Ready<Input, Prepared>, given?: Given): Promise<Proof | undefined> {
    const { correlationId } = ready;
    if (!given) {
      if (operation.confirmedBy !== 'tap') throw new Error('Nothing is executed without a proof');
      return { headers: {}, security: generateExecuteData() };
    }
    if ('confirmationCode' in given) {
      await checkCode(ready, given.confirmationCode);
      return proofByCode(given.confirmationCode, correlationId);
    }
    if (!('signs' in operation)) throw new Error('A password confirms nothing that the phone can sign');
    if (!isTheirs(given)) return undefined;
    const signs = operation.signs(ready);
    const tokenSerial = userSelectors.getCurrentToken(store.getState())?.serialNumber ?? '';
    const signature = await calcPassApp(tokenSerial, signs);
    return proofBySignature({ signature, signs, tokenSerial, password: given.password }, correlationId);
  }

  return createRun({
    ...operation,
    way: () => wayOf(operation.confirmedBy),
    prove,
    record(input, given) {
      if (operation.fraudName && given) {
        writeLog('FRAUD', `operation: ${operation.fraudName(input)}, method: ${methodOf(given)}`);
      }
    },
  });
}
