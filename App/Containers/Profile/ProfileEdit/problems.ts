import type { Problem } from '../../../Components/useOperation';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { messageOf } from '../../../Services/operations/problem';
import type { ProfileEdit } from './profileEdit';
import { texts } from './texts';

/** What the customer reads; nothing for the words that all operations have. */
export function messageFor({ section, messageFor: own }: ProfileEdit, problem: Problem): string | undefined {
  const { kind, failure, code } = problem;
  const usual = () => getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
  const said = kind === 'refused' || kind === 'wrongProof' ? own?.(problem, usual) : undefined;
  if (said !== undefined) return said;
  if (kind !== 'refused' && kind !== 'unprepared') return undefined;
  return section && code.includes('005VE0129') ? texts.missing + section : usual();
}

/** What analytics note of it. */
export function noteFor(
  { section, noted }: ProfileEdit,
  { kind, failure, code, message }: Problem & { message: string },
): string {
  if (kind === 'unknown' || kind === 'unsigned') return message;
  const [known] = noted?.exec(code) ?? [];
  if (known === 'F9014') return messageOf({ kind: 'wrongProof' }, 'signature');
  return known && section ? texts.missing + section : getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
}
