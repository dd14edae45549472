import { isGoodPassword } from '../../Utils/validation';

/** What a password may not have, said while it is typed: typing on won't mend it. */
export function findForbiddenSign(text: string): string | undefined {
  const [sign] = /[^a-zA-Z0-9_@$!*?]/u.exec(text) ?? [];
  if (!sign) return undefined;
  return /\s/.test(sign) ? 'Non sono ammessi spazi' : `“${sign}” non è ammesso. Puoi usare @$!*?_`;
}

/** The checklist tells what is missing; words are needed only for what it doesn't name. */
export function findPasswordProblem(text: string): string | undefined {
  return isGoodPassword(text) ? undefined : (findForbiddenSign(text) ?? '');
}
