import { isBankFailure } from '../../Models/bank';
import { ErrorMessages } from '../../Utils/errorMessages';
import type { Outcome } from './outcome';
import type { Way } from './run';

/** Why an operation was not done, or may not have been. */
export interface Problem {
  kind:
    | /** The customer was not even asked: the bank would not prepare it. */ 'unprepared'
    | /** The bank doesn't accept the password or the code. */ 'wrongProof'
    | 'refused'
    | 'unknown';
  failure: unknown;
}

const UNKNOWN = "Non sappiamo se l'operazione è andata a buon fine. Controlla prima di riprovare.";

const isWrongProof = (failure: unknown) => isBankFailure(failure) && /F901[24]|otpnonvalido/.test(failure.code ?? '');

/** Nothing when it is done, nor when the session has expired: then the login says all there is to say. */
export function problemOf(outcome: Outcome | undefined): Problem | undefined {
  if (!outcome || outcome.kind === 'done' || outcome.failure === undefined) return undefined;
  const { kind, failure } = outcome;
  if (kind === 'unknown') return { kind, failure };
  if (outcome.unprepared) return { kind: 'unprepared', failure };
  return { kind: isWrongProof(failure) ? 'wrongProof' : kind, failure };
}

/** What the customer reads where a feature has no words of its own. */
export function messageOf({ kind }: Problem, way?: Way): string {
  if (kind === 'unknown') return UNKNOWN;
  if (kind !== 'wrongProof') return ErrorMessages['appjson.generic'];
  return way === 'signature' ? 'Password errata!' : ErrorMessages['appjson.servizi.otp.otpnonvalido'];
}
