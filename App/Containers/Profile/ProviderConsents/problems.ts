import type { Problem } from '../../../Components/useOperation';
import { messageOf } from '../../../Services/operations/problem';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';

/** "Authentication failed" is what these services say to a wrong password, also before they prepare anything. */
const isWrongPassword = ({ code, description }: Problem) =>
  code.includes('F9011') && description === 'Authentication failed';

/** What the customer reads when the bank says no to a consent, or to its end. */
export function messageFor(problem: Problem): string | undefined {
  const { kind, failure, code, description } = problem;
  if (kind !== 'refused' && kind !== 'unprepared' && kind !== 'wrongProof') return undefined;
  if (isWrongPassword(problem)) return messageOf({ kind: 'wrongProof' }, 'signature');
  if (code === 'G0507') return 'Internal server error.';
  if (code === '004GT0110' && description === 'OTP non generato') return 'OTP non generato. Riprovare.';
  return getErrorMessage(failure);
}
