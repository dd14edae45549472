import { isBankFailure } from '../../../Models/bank';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { judgeFailure } from '../../../Services/operations/outcome';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { editionName } from '../../../Utils/settings';
import type { ResendOutcome } from './EnrollmentService';

const startAgain = () => `Riavvia l'app ${editionName()} per rieseguire la login e il processo di attivazione token`;

const codeOf = (failure: unknown) => (isBankFailure(failure) && failure.code) || '';

/** A timeout while the bank created the token. The next login shows whether the token exists. */
function isCreationTimeout(failure: unknown): boolean {
  const [error] = isBankFailure(failure) ? failure.errors : [];
  return error?.errorCode === 'BET001' && !!error.errorDescription?.includes('408 Request Timeout');
}

const blocking = ['TIBMOBTOK900', 'TIBMOBTOK999', 'TIBMOBTOK902', 'RSA--30008:No available tokens'];

/** True if the activation can't continue until the customer has logged in again. */
export const isBlocked = (failure: unknown): boolean => blocking.includes(codeOf(failure));

/** True if another phone of the customer already has the name that they have chosen for this phone. */
export const isNameTaken = (failure: unknown): boolean => codeOf(failure) === 'F003';

export const explainPreparation = (failure: unknown): string =>
  isCreationTimeout(failure) ? startAgain() : getErrorMessage(failure, ErrorMessages['appjson.generic']);

/** True if the bank has refused the code. After any other failure the customer may send the same code again. */
export const isCodeRefused = (failure: unknown): boolean =>
  judgeFailure(failure).kind === 'refused' && !isCreationTimeout(failure);

export function explainActivation(failure: unknown): string {
  if (isCreationTimeout(failure)) return startAgain();
  // A wrong code: the customer can try again.
  if (codeOf(failure) === 'FAF9012') return getErrorMessageFromCMS(failure, ErrorCMSType.LOGIN);
  return getErrorMessage(failure);
}

/** Explains why the bank hasn't sent another SMS code. `undefined`: it has, or the session has expired. */
export function explainResend({ esito, codeceEsito }: ResendOutcome = {}): string | undefined {
  if (codeceEsito === 'RSA--30011:Token already assigned' || esito === 'ERROR') return startAgain();
  if (codeceEsito === 'TIBMOBTOK900' || esito === 'error') return ErrorMessages['appjson.generic'];
  return undefined;
}
