import type { Problem } from '../../../Components/useOperation';
import { messageOf } from '../../../Services/operations/problem';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';

/** The consent services report a wrong password as "Authentication failed", even when preparing an operation. */
const isWrongPassword = ({ code, description }: Problem) =>
  code.includes('F9011') && description === 'Authentication failed';

export function messageFor(problem: Problem): string | undefined {
  const { kind, failure, code, description } = problem;
  if (kind !== 'refused' && kind !== 'unprepared' && kind !== 'wrongProof') return undefined;
  if (isWrongPassword(problem)) return messageOf({ kind: 'wrongProof' }, 'signature');
  if (code === 'G0507') return 'Internal server error.';
  if (code === '004GT0110' && description === 'OTP non generato') return 'OTP non generato. Riprovare.';
  return getErrorMessage(failure);
}
