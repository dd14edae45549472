import { isBankFailure } from '../../Models/bank';
import { isSdkError } from '../../Models/sdk';
import { ErrorMessages } from '../../Utils/errorMessages';
import type { Outcome } from './outcome';
import type { Way } from './run';

/** Why an operation was not done, or may not have been. */
export interface Problem {
  /**
   * `unprepared`: the bank would not prepare it, and the customer was not even asked. `unsigned`: this phone has no token
   * to sign with, and nothing was sent. `wrongProof`: the bank doesn't accept the password or the code.
   */
  kind: 'unprepared' | 'unsigned' | 'wrongProof' | 'refused' | 'unknown';
  failure: unknown;
}

const isWrongProof = (failure: unknown): boolean =>
  isBankFailure(failure) &&
  (/F901[24]|otpnonvalido/.test(failure.code ?? '') ||
    !!failure.errors[0]?.errorDescription?.includes('PASSWORD_INVALID'));

/** Nothing when it is done, nor when the session has expired: then the login says all there is to say. */
export function problemOf(outcome: Outcome | undefined): Problem | undefined {
  if (!outcome || outcome.kind === 'done' || outcome.failure === undefined) return undefined;
  const { kind, failure } = outcome;
  if (kind === 'unknown') return { kind, failure };
  if (outcome.unprepared) return { kind: 'unprepared', failure };
  if (isSdkError(failure)) return { kind: 'unsigned', failure };
  return { kind: isWrongProof(failure) ? 'wrongProof' : kind, failure };
}

/** What the customer reads where a feature has no words of its own. */
export function messageOf({ kind }: Problem, way?: Way): string {
  switch (kind) {
    case 'unknown':
      return "Non sappiamo se l'operazione è andata a buon fine. Controlla prima di riprovare.";
    case 'unsigned':
      return "Si è verificato un problema con il Rivedo Token. Accedi all'Area Clienti della tua App Zynera per attivare un nuovo Token";
    case 'wrongProof':
      return way === 'signature' ? 'Password errata!' : ErrorMessages['appjson.servizi.otp.otpnonvalido'];
    default:
      return ErrorMessages['appjson.generic'];
  }
}
