import type { FindProblem } from '../../Components/Form/useFormField';
import { ValidationPatterns } from '../../Utils/validation';
import { TypedField } from './TypedField';

const wrongSigns = 'Caratteri speciali non ammessi';
const wrongLength = 'Il valore inserito nel campo causale deve essere compreso tra 3 e 150 caratteri';

/** Matches web addresses and the characters of script code. */
const WEB_CODE = /www\.|\/\/|https?:|[%&<>]/;

const wireReason =
  (pattern: RegExp, forbidden?: RegExp): FindProblem =>
  (text) => {
    if (!text) return 'Inserisci una causale';
    if (text.length < 3 || text.length > 150) return wrongLength;
    return pattern.test(text) && !forbidden?.test(text) ? undefined : wrongSigns;
  };

/** Returns the error message for the reason ("causale"), by kind of payment. For the field and the form's button. */
export const reasonProblems = {
  /** For a text with spaces the message is always about wrong characters, even if only its length is wrong. */
  ownTransfer: (text) => {
    if (!text || ValidationPatterns.CAUSALE_GIROCONTO.test(text)) return undefined;
    const hasWrongLength = text.length < 3 || text.length > 150;
    return hasWrongLength && !/\s/.test(text) ? wrongLength : wrongSigns;
  },
  recurringOwnTransfer: (text) =>
    !text || ValidationPatterns.CAUSALE_GIROCONTO_RICORRENTE.test(text) ? undefined : wrongSigns,
  transfer: wireReason(ValidationPatterns.CAUSALE_SEPA),
  extraSepaTransfer: wireReason(ValidationPatterns.CAUSALE_SEPA, WEB_CODE),
  taxRelief: wireReason(ValidationPatterns.CAUSALE_AGEV_FISC, WEB_CODE),
  standingOrder: wireReason(ValidationPatterns.CAUSALE_RICORRENTE, WEB_CODE),
  slip: (text) => {
    if (!text || ValidationPatterns.CAUSALE_BOLLETTINO.test(text)) return undefined;
    return text.length < 3 || text.length > 50
      ? 'Il valore inserito nel campo causale deve essere compreso tra 3 e 50 caratteri'
      : wrongSigns;
  },
  /** The same rule as `slip`, with other messages. */
  mav: (text) => {
    if (!text || ValidationPatterns.CAUSALE_BOLLETTINO.test(text)) return undefined;
    return text.length < 3 || text.length > 150 ? wrongLength : 'Caratteri non validi';
  },
} satisfies Record<string, FindProblem>;

interface ReasonFieldProps {
  label: string;
  value: string;
  /** Called on each keystroke and when the customer leaves the field. */
  onChange: (text: string) => void;
  findProblem: FindProblem;
}

export const ReasonField = (props: ReasonFieldProps) => <TypedField {...props} longHlpmsg />;
