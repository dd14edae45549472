import type { Problem } from '../../../Components/useOperation';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { messageOf } from '../../../Services/operations/problem';
import type { ProfileEdit } from './profileEdit';
import { texts } from './texts';

/** Returns the message for the customer, or undefined for the message that all operations share. */
export function messageFor({ section, messageFor: own }: ProfileEdit, problem: Problem): string | undefined {
  const { kind, failure, code } = problem;
  const defaultMessage = () => getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
  const ownMessage = kind === 'refused' || kind === 'wrongProof' ? own?.(problem, defaultMessage) : undefined;
  if (ownMessage !== undefined) return ownMessage;
  if (kind !== 'refused' && kind !== 'unprepared') return undefined;
  return section && code.includes('005VE0129') ? texts.missing + section : defaultMessage();
}

export function analyticsTextFor(
  { section, knownCodes }: ProfileEdit,
  { kind, failure, code, message }: Problem & { message: string },
): string {
  if (kind === 'unknown' || kind === 'unsigned') return message;
  const [known] = knownCodes?.exec(code) ?? [];
  if (known === 'F9014') return messageOf({ kind: 'wrongProof' }, 'signature');
  return known && section ? texts.missing + section : getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
}
