import type { Problem } from '../../../Components/useOperation';
import { isBankFailure } from '../../../Models/bank';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { ErrorMessages } from '../../../Utils/errorMessages';
import type { TipoUrgenzaBonifico } from './methodsAndFees';
import { texts } from './texts';

const { problems } = texts;

/** The bank's error code if the partner bank didn't answer in time. */
const TIMED_OUT = '015GTTMO_001';

export const isTimeOut = (failure: unknown): boolean => isBankFailure(failure) && failure.code === TIMED_OUT;

/** The pages that replace the flow when it can't continue. */
export type EndPage = 'otherMethod' | 'limit' | 'unknown';

type ErrorDetails = Pick<Problem, 'kind' | 'code' | 'description'>;

/** The page that replaces the flow after a problem. Undefined if the customer can continue in the flow. */
export function pageFor({ kind, code }: ErrorDetails, method: TipoUrgenzaBonifico | undefined): EndPage | undefined {
  if (kind === 'unknown' || code === TIMED_OUT) return 'unknown';
  if (kind === 'unprepared') return code === '029FAFA9999' && method === 'ISTANTANEO' ? 'otherMethod' : undefined;
  return code === '030FA0003' ? 'limit' : undefined;
}

/** The default text says that no transfer was made. For anything but a new transfer, pass a `fallback` instead. */
export const areaText = (failure: unknown, fallback?: string) =>
  getErrorMessageFromCMS(failure, ErrorCMSType.TRANSFER_PAYMENT, fallback);

function unpreparedMessage({ failure, code, description }: Problem, fallback?: string): string {
  const isBusy =
    (code === '0347' && description.includes('TIBCO-BW-BINDING-SOAP-555030')) ||
    (code === '0341' && description.includes('SOAP Fault'));
  if (isBusy) return problems.busy;
  return code === 'F001' && description.includes('Not enough money') ? problems.tooPoor : areaText(failure, fallback);
}

/** The message for the customer. `isChange`: the order changes a booked transfer. */
export function messageFor(problem: Problem, isChange: boolean): string | undefined {
  const { kind, failure, code, description } = problem;
  const fallback = isChange ? problems.unchanged : undefined;
  if (kind === 'unprepared') return unpreparedMessage(problem, fallback);
  if (kind === 'unsigned') return ErrorMessages.errorMessage;
  if (code === '0342' || description.includes('SOAP Fault OTPAuthorization_Verify_Direct')) return problems.busy;
  return kind === 'wrongProof' ? undefined : areaText(failure, fallback);
}

/** The message for a failed request of instalment plans. */
export function offerMessage(failure: unknown): string {
  const { code = '', errors = [] } = isBankFailure(failure) ? failure : {};
  const isForeign = errors[0]?.errorDescription?.includes(
    'Error: recipient IBAN is not SEPA, is not valid for SEPA Transfer',
  );
  if (code === 'BF010' && isForeign) return problems.noSepa;
  return code === '021VEV0001' ? problems.wrongPayee : areaText(failure, problems.noOffer);
}
