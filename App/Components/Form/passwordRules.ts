import { isGoodPassword } from '../../Utils/validation';

const allowedOnly = /^[a-zA-Z0-9_@$!*?]*$/;

/** The checklist tells what is missing; words are needed only for what it doesn't name. */
export function findPasswordProblem(text: string): string | undefined {
  if (isGoodPassword(text)) return undefined;
  if (/\s/.test(text)) return 'Non sono ammessi spazi';
  return allowedOnly.test(text) ? '' : 'Sono ammessi solo i caratteri speciali @$!*?_';
}
