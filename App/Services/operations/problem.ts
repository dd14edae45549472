import { isBankFailure } from '../../Models/bank';
import { isSdkError } from '../../Models/sdk';
import { ErrorMessages } from '../../Utils/errorMessages';
import type { Outcome, Unasked } from './outcome';
import type { Way } from './run';

/** Why an operation was not done, or may not have been. */
export interface Problem<Content = unknown> {
  /**
   * `unsigned`: this phone has no token to sign with, and nothing was sent. `wrongProof`: the bank doesn't accept the
   * password or the code.
   */
  kind: Unasked | 'unsigned' | 'wrongProof' | 'refused' | 'unknown';
  failure?: unknown;
  /** What the service has answered all the same. */
  content?: Content;
  /** The bank's name for what is wrong, and its words; empty without them. */
  code: string;
  description: string;
}

const saidBy = (failure: unknown) => ({
  code: (isBankFailure(failure) && failure.code) || '',
  description: (isBankFailure(failure) && failure.errors[0]?.errorDescription) || '',
});

/** Its time is over, or it was typed wrongly too often: only another one helps. */
const VOID = /F9011|CH001/;

/** What the bank says to the password or the code, if that is what it refuses. `own` is how this service alone says it. */
export function judgeProof(failure: unknown, own?: RegExp): 'wrong' | 'void' | undefined {
  const { code, description } = saidBy(failure);
  if (VOID.test(code)) return 'void';
  const isWrong =
    /F901[24]|otpnonvalido/.test(code) ||
    /PASSWORD_INVALID|Authentication failed/.test(description) ||
    own?.test(`${code} ${description}`);
  return isWrong ? 'wrong' : undefined;
}

/** Nothing when it is done, nor when the session has expired: then the login says all there is to say. */
export function problemOf<Content>(outcome?: Outcome<Content>, wrongProof?: RegExp): Problem<Content> | undefined {
  if (!outcome || outcome.kind === 'done') return undefined;
  const { kind, failure, content } = outcome;
  const said = { failure, content, ...saidBy(failure) };
  if (kind === 'unknown') return { kind, ...said };
  if (outcome.unasked === 'changed') return { kind: 'changed', ...said };
  if (failure === undefined) return undefined;
  if (outcome.unasked) return { kind: outcome.unasked, ...said };
  if (isSdkError(failure)) return { kind: 'unsigned', ...said };
  return { kind: judgeProof(failure, wrongProof) ? 'wrongProof' : kind, ...said };
}

/** What the customer reads where a feature has no words of its own. */
export function messageOf({ kind, code = '' }: Pick<Problem, 'kind'> & { code?: string }, way?: Way): string {
  switch (kind) {
    case 'unknown':
      return "Non sappiamo se l'operazione è andata a buon fine. Controlla prima di riprovare.";
    case 'changed':
      return "I dati dell'operazione sono cambiati. Controllali e conferma di nuovo.";
    case 'unsigned':
      return "Si è verificato un problema con il Rivedo Token. Accedi all'Area Clienti della tua App Zynera per attivare un nuovo Token";
    case 'wrongProof':
      if (way === 'signature') return 'Password errata!';
      return VOID.test(code)
        ? "L'OTP è errato, richiedi un nuovo invio e riprova"
        : ErrorMessages['appjson.servizi.otp.otpnonvalido'];
    default:
      return ErrorMessages['appjson.generic'];
  }
}
