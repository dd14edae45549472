import type { FindProblem } from '../../../Components/Form/useFormField';
import { ValidationPatterns } from '../../../Utils/validation';
import { texts } from './texts';

/** What the fields of a slip take. */

const { missing, wrong, wrongField } = texts;

const fits =
  (pattern: RegExp, message: string): FindProblem =>
  (text) => {
    if (!text) return missing;
    return pattern.test(text) ? undefined : message;
  };

/** On paper the names have thirty boxes. */
export const MOST_LETTERS = 30;

const isName = fits(ValidationPatterns.NAME_SURNAME_RAG_SOC_BOLLETTINO, wrongField);

export const nameProblem: FindProblem = (text) => (text.length > MOST_LETTERS ? missing : isName(text));
export const accountProblem = fits(ValidationPatterns.CCPOSTALE, wrong);
export const codelineProblem = fits(ValidationPatterns.CODELINE, wrong);
export const streetProblem = fits(/^[a-zA-Z\d ,()]+$/, wrongField);
export const numberProblem: FindProblem = (text) => (text.trim() ? undefined : '');

/** Postal accounts have twelve digits; on paper the zeros before them are left out. */
export const fullAccount = (text: string): string => (/^\d.{0,10}$/.test(text) ? text.padStart(12, '0') : text);

/** "Via Roma 12": the last word is the number. */
export function splitStreet(text: string | null | undefined): { street: string; number: string } {
  const words = (text ?? '').split(' ').filter(Boolean);
  return { street: words.slice(0, -1).join(' '), number: words.at(-1) ?? '' };
}
