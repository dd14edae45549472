import type { FindProblem } from '../../../Components/Form/useFormField';
import { ValidationPatterns } from '../../../Utils/validation';
import { texts } from './texts';

const { missing, wrong, wrongField } = texts;

const fits =
  (pattern: RegExp, message: string): FindProblem =>
  (text) => {
    if (!text) return missing;
    return pattern.test(text) ? undefined : message;
  };

/** Paper slips have 30 boxes for a name. */
export const MAX_NAME_LENGTH = 30;

const isName = fits(ValidationPatterns.NAME_SURNAME_RAG_SOC_BOLLETTINO, wrongField);

export const nameProblem: FindProblem = (text) => (text.length > MAX_NAME_LENGTH ? missing : isName(text));
export const codelineProblem = fits(ValidationPatterns.CODELINE, wrong);
export const documentTypeProblem = fits(/^[a-zA-Z\d]{1,3}$/, wrong);
export const streetProblem = fits(/^[a-zA-Z\d ,()]+$/, wrongField);
export const numberProblem: FindProblem = (text) => (text.trim() ? undefined : '');

/** Completes a postal account number to its twelve digits: paper slips omit the leading zeros. */
export const fullAccount = (text: string): string => (/^\d.{0,10}$/.test(text) ? text.padStart(12, '0') : text);

const isAccount = fits(ValidationPatterns.CCPOSTALE, wrong);

/** The leading zeros may be missing: the field adds them only when the customer leaves it, but "Avanti" works at once. */
export const accountProblem: FindProblem = (text) => isAccount(fullAccount(text));

/** Splits an address such as "Via Roma 12". The last word is the house number. */
export function splitStreet(text: string | null | undefined): { street: string; number: string } {
  const words = (text ?? '').split(' ').filter(Boolean);
  return { street: words.slice(0, -1).join(' '), number: words.at(-1) ?? '' };
}
