import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { writeLog } from '../logging';
import { calcPassApp, generateExecuteData } from '../security';
import type { Confirmation } from '../security';
import { isTypedPassword } from '../session';
import type { Operation } from './operation';
import { judgeProof } from './problem';
import { makeProof } from './proof';
import type { Proof } from './proof';
import { createRun } from './run';
import type { Ready, Way } from './run';

/** What the customer confirms with. */
export type Given = Confirmation | { confirmationCode: string };

function wayOf(confirmedBy: Operation<unknown>['confirmedBy']): Way {
  if (confirmedBy !== 'signatureOrCode') return confirmedBy;
  return userSelectors.getIsBancario(store.getState()) ? 'signature' : 'code';
}

/** A password that travels is the bank's to judge, and a finger needs none. */
const isTheirs = ({ password, biometrics }: Confirmation): boolean =>
  !!biometrics || !!userSelectors.getBDNdgKRT(store.getState()) || isTypedPassword(password);

function methodOf(given: Given): string {
  if ('confirmationCode' in given) return 'otp sms';
  return given.biometrics ? 'biometrics' : 'password';
}

/** Where most services put the name that they give an operation. */
const nameOf = (prepared: unknown) => (prepared as { correlationId?: string | null } | undefined)?.correlationId;

/** Starts the road that every operation takes: prepare, show, confirm, sign, execute, outcome. */
export function startRun<Input, Prepared, Done>(operation: Operation<Input, Prepared, Done>) {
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
    if (!given) {
      if (operation.confirmedBy !== 'tap') throw new Error('Nothing is executed without a proof');
      return { headers: {}, security: generateExecuteData() };
    }
    const { correlationId } = ready;
    const tokenSerial = userSelectors.getCurrentToken(store.getState())?.serialNumber ?? '';
    const signs = 'signs' in operation ? operation.signs?.(ready) : undefined;
    const evidence = { correlationId, signs, tokenSerial };
    if ('confirmationCode' in given) {
      const { confirmationCode: secret } = given;
      await checkCode(ready, secret);
      const proof = makeProof({ ...evidence, secret }, operation.partnerHeaders);
      // A phone without a token has nothing to add to the code.
      const signature =
        operation.confirmedBy === 'code' && signs && (await calcPassApp(tokenSerial, signs).catch(() => undefined));
      return signature ? { ...proof, signature } : proof;
    }
    if (!signs) throw new Error('A password confirms nothing that the phone can sign');
    if (!isTheirs(given)) return undefined;
    const signature = await calcPassApp(tokenSerial, signs);
    return makeProof({ ...evidence, secret: given.password, signature }, operation.partnerHeaders);
  }

  return createRun({
    ...operation,
    way: () => wayOf(operation.confirmedBy),
    identify: operation.correlationId === undefined ? nameOf : operation.correlationId,
    prove,
    judgeProof: (failure) => judgeProof(failure, operation.wrongProof),
    record(input, given) {
      const name = given && operation.fraudName?.(input);
      if (name) writeLog('FRAUD', `operation: ${name}, method: ${methodOf(given)}`);
    },
  });
}
