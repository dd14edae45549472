import { isBankFailure } from '../../Models/bank';
import { isSdkError } from '../../Models/sdk';
import { ErrorMessages } from '../../Utils/errorMessages';
import type { Outcome, Unasked } from './outcome';
import type { Way } from './run';

/** Why an operation was not done, or may not have been. */
export interface Problem {
  /**
   * `unsigned`: this phone has no token to sign with, and nothing was sent. `wrongProof`: the bank doesn't accept the
   * password or the code.
   */
  kind: Unasked | 'unsigned' | 'wrongProof' | 'refused' | 'unknown';
  failure?: unknown;
  /** The bank's name for what is wrong, and its words; empty without them. */
  code: string;
  description: string;
}

const isWrongProof = ({ code, description }: Pick<Problem, 'code' | 'description'>): boolean =>
  /F901[24]|otpnonvalido/.test(code) || /PASSWORD_INVALID|Authentication failed/.test(description);

/** Nothing when it is done, nor when the session has expired: then the login says all there is to say. */
export function problemOf(outcome: Outcome | undefined): Problem | undefined {
  if (!outcome || outcome.kind === 'done') return undefined;
  const { kind, failure } = outcome;
  const said = {
    failure,
    code: (isBankFailure(failure) && failure.code) || '',
    description: (isBankFailure(failure) && failure.errors[0]?.errorDescription) || '',
  };
  if (kind === 'unknown') return { kind, ...said };
  if (outcome.unasked === 'changed') return { kind: 'changed', ...said };
  if (failure === undefined) return undefined;
  if (outcome.unasked) return { kind: outcome.unasked, ...said };
  if (isSdkError(failure)) return { kind: 'unsigned', ...said };
  return { kind: isWrongProof(said) ? 'wrongProof' : kind, ...said };
}

/** What the customer reads where a feature has no words of its own. */
export function messageOf({ kind }: Pick<Problem, 'kind'>, way?: Way): string {
  switch (kind) {
    case 'unknown':
      return "Non sappiamo se l'operazione è andata a buon fine. Controlla prima di riprovare.";
    case 'changed':
      return "I dati dell'operazione sono cambiati. Controllali e conferma di nuovo.";
    case 'unsigned':
      return "Si è verificato un problema con il Rivedo Token. Accedi all'Area Clienti della tua App Zynera per attivare un nuovo Token";
    case 'wrongProof':
      return way === 'signature' ? 'Password errata!' : ErrorMessages['appjson.servizi.otp.otpnonvalido'];
    default:
      return ErrorMessages['appjson.generic'];
  }
}
