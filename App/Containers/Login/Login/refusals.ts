import { isBankFailure } from '../../../Models/bank';
import { DEFAULT_MESSAGE, ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { writeLog } from '../../../Services/logging';
import { judgeFailure } from '../../../Services/operations/outcome';
import { findErrorMessage } from '../../../Utils/errorMessagesByCode';
import { settings } from '../../../Utils/settings';
import { LoginStopped } from './LoginService';
import type { Attempt, Next } from './steps';

const errorOf = (failure: unknown) => (isBankFailure(failure) ? failure.errors[0] : undefined);

/** The bank has answered, but one of its internal systems has timed out. */
const isTimeout = (failure: unknown) => errorOf(failure)?.errorDescription?.includes('Read timed out') ?? false;

export const isTokenTimeout = (failure: unknown) => errorOf(failure)?.errorCode === '555030' && isTimeout(failure);

export function logFailure(message: string, failure: unknown): void {
  if (failure instanceof LoginStopped) return;
  writeLog('ERROR', message, isBankFailure(failure) && failure.errors.length ? failure.errors : failure);
  if (isTokenTimeout(failure)) writeLog('ERROR', 'Get Tokens timeout error');
}

const outcomes: Record<LoginStopped['reason'], Next> = {
  passwordExpired: {
    message: `Recati sul sito ${settings.publicWebSite} ed effettua il cambio password`,
    step: { ask: 'credentials' },
    closeSession: true,
  },
  sessionExpired: { message: DEFAULT_MESSAGE, step: { ask: 'credentials' }, closeSession: true },
  codeExpired: {
    message: 'Il codice inserito è scaduto. Devi effettuare nuovamente il login.',
    step: { ask: 'credentials' },
  },
  otherEdition: {
    message: 'Non possiedi una Trivex. Per i tuoi altri prodotti scarica l’App Zynera Rivedo dal tuo Store.',
    step: { ask: 'credentials' },
    closeSession: true,
  },
};

export function explain(failure: unknown): Next {
  if (failure instanceof LoginStopped) return outcomes[failure.reason];
  // A gateway's 502 or 504 counts as no answer, too, but the customer's connection works then.
  if (isBankFailure(failure) && failure.kind === 'noAnswer' && !failure.respInfo) {
    return { message: 'La connessione si è interrotta o la banca non risponde. Riprova tra poco.' };
  }
  if (isTokenTimeout(failure)) return { message: 'Si è verificato un errore temporaneo, riprova tra poco' };
  const isRefused = !isTimeout(failure) && judgeFailure(failure).kind === 'refused';
  return { message: getErrorMessageFromCMS(failure, ErrorCMSType.LOGIN), isRefused };
}

export function answerRefusal(attempt: Attempt, failure: unknown): Next {
  logFailure('Login: Credentials ERROR', failure);
  if (errorOf(failure)?.errorCode?.includes('FCF001')) {
    writeLog('DEBUG', 'Login: Credentials Cambio codice fiscale');
    // Without a message the first time. If the customer has already sent a fiscal code, it was wrong.
    return { message: attempt.fiscalCode && findErrorMessage('FCF001'), step: { ask: 'fiscalCode', attempt } };
  }
  if (isTimeout(failure) && !isTokenTimeout(failure)) writeLog('ERROR', 'Login: Credentials TIMEOUT');
  if (!attempt.fiscalCode || !isBankFailure(failure) || failure.kind !== 'refused') throw failure;
  // The fiscal code form doesn't show the password. Return to the password: another try with a wrong one would lock the
  // customer out.
  return { ...explain(failure), step: { ask: 'credentials' } };
}
