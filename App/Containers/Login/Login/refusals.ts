import { isBankFailure } from '../../../Models/bank';
import { DEFAULT_MESSAGE, ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { writeLog } from '../../../Services/logging';
import { findErrorMessage } from '../../../Utils/errorMessagesByCode';
import { settings } from '../../../Utils/settings';
import { LoginStopped } from './LoginService';
import type { Attempt, Next } from './steps';

const errorOf = (failure: unknown) => (isBankFailure(failure) ? failure.errors[0] : undefined);

/** The bank has answered, but what stands behind it hasn't. */
const isTimeout = (failure: unknown) => errorOf(failure)?.errorDescription?.includes('Read timed out') ?? false;

export const isTokenTimeout = (failure: unknown) => errorOf(failure)?.errorCode === '555030' && isTimeout(failure);

export function logFailure(message: string, failure: unknown): void {
  if (failure instanceof LoginStopped) return;
  writeLog('ERROR', message, isBankFailure(failure) && failure.errors.length ? failure.errors : failure);
  if (isTokenTimeout(failure)) writeLog('ERROR', 'Get Tokens timeout error');
}

export const logged =
  (message: string) =>
  (failure: unknown): never => {
    logFailure(message, failure);
    throw failure;
  };

const stops: Record<LoginStopped['reason'], Next> = {
  passwordExpired: {
    say: `Recati sul sito ${settings.publicWebSite} ed effettua il cambio password`,
    step: { ask: 'credentials' },
    closeSession: true,
  },
  sessionExpired: { say: DEFAULT_MESSAGE, step: { ask: 'credentials' }, closeSession: true },
  codeExpired: {
    say: 'Il codice inserito è scaduto. Devi effettuare nuovamente il login.',
    step: { ask: 'credentials' },
  },
  otherEdition: {
    say: 'Non possiedi una Trivex. Per i tuoi altri prodotti scarica l’App Zynera Rivedo dal tuo Store.',
    step: { ask: 'credentials' },
    closeSession: true,
  },
};

export function explain(failure: unknown): Next {
  if (failure instanceof LoginStopped) return stops[failure.reason];
  if (isTokenTimeout(failure)) return { say: 'Si è verificato un errore temporaneo, riprova tra poco' };
  return { say: getErrorMessageFromCMS(failure, ErrorCMSType.LOGIN) };
}

/** What the bank has said to user name and password, when that was no. */
export function answerRefusal(attempt: Attempt, failure: unknown): Next {
  logFailure('Login: Credentials ERROR', failure);
  if (errorOf(failure)?.errorCode?.includes('FCF001')) {
    writeLog('DEBUG', 'Login: Credentials Cambio codice fiscale');
    // Asked for the second time, it was the wrong one.
    return { say: attempt.fiscalCode && findErrorMessage('FCF001'), step: { ask: 'fiscalCode', attempt } };
  }
  if (isTimeout(failure) && !isTokenTimeout(failure)) writeLog('ERROR', 'Login: Credentials TIMEOUT');
  if (!attempt.fiscalCode || !isBankFailure(failure) || failure.kind !== 'refused') throw failure;
  // The password can't be seen here: whoever presses again with a wrong one locks themselves out.
  return { ...explain(failure), step: { ask: 'credentials' } };
}
