import type { Problem } from '../../../Components/useOperation';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';

/** What the customer reads when the bank says no to a consent, or to its end. */
export function messageFor({ kind, failure, code, description }: Problem): string | undefined {
  if (kind === 'wrongProof' && description !== 'Authentication failed') return getErrorMessage(failure);
  if (kind !== 'refused' && kind !== 'unprepared') return undefined;
  if (code === 'G0507') return 'Internal server error.';
  if (code === '004GT0110' && description === 'OTP non generato') return 'OTP non generato. Riprovare.';
  return getErrorMessage(failure);
}
