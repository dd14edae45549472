import { isGoodPassword } from '../../Utils/validation';

/**
 * The message for a character that passwords can't contain. Shown while the customer types, because typing on doesn't
 * correct the mistake.
 */
export function findForbiddenCharacter(text: string): string | undefined {
  const [character] = /[^a-zA-Z0-9_@$!*?]/u.exec(text) ?? [];
  if (!character) return undefined;
  return /\s/.test(character) ? 'Non sono ammessi spazi' : `“${character}” non è ammesso. Puoi usare @$!*?_`;
}

/**
 * Returns undefined for a valid password, and an empty text if the checklist below the field already shows what is
 * missing.
 */
export function findPasswordProblem(text: string): string | undefined {
  return isGoodPassword(text) ? undefined : (findForbiddenCharacter(text) ?? '');
}
