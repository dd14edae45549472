import type { Problem } from '../../../Components/useOperation';
import { ErrorMessages } from '../../../Utils/errorMessages';
import type { PayeeKind } from '../../Payments/Payee/payee';
import { areaText, messageFor as sepaMessage } from '../SepaTransfer/problems';
import { texts as sepaTexts } from '../SepaTransfer/texts';
import { texts } from './texts';

const { problems } = texts;

/** The message for a refusal, by error code and words in the bank's description. An empty text matches any. */
type Row = [code: string, words: string, text: string];

/** The messages if the bank refuses the prepare request. */
const unprepared: Record<PayeeKind, Row[]> = {
  sepa: [],
  taxRelief: [
    ['0341', 'SOAP Fault OTPAuthorization_Prepare_Direct', problems.busy],
    ['F001', 'Not enough money', problems.tooPoor],
    ['0400', 'IBAN does not start with IT or SM', problems.notItalian],
    ['F969', '', problems.wrongIban],
  ],
  standingOrder: [],
  extraSepa: [
    ['BF003', 'Not ExtraSEPA Iban', problems.isSepa],
    ['0341', 'Timeout API. Riprovare tra poco.', problems.isSepa],
  ],
};

const UNVERIFIED = 'SOAP Fault OTPAuthorization_Verify_Direct';

/** The messages if the bank refuses the execute request. */
const refused: Record<PayeeKind, Row[]> = {
  sepa: [],
  taxRelief: [
    ['0342', UNVERIFIED, problems.busy],
    ['026FAF9011', 'Authentication failed', problems.wrongPassword],
    ['014VE0378', '', problems.wrongDay],
  ],
  standingOrder: [
    ['0342', '', problems.busy],
    ['', UNVERIFIED, problems.busy],
  ],
  extraSepa: [
    ['016FAF9011', 'Authentication failed', problems.wrongCode],
    ['0342', '', problems.busy],
    ['', UNVERIFIED, problems.busy],
  ],
};

const rowsOf = (kind: PayeeKind, why: Problem['kind']): Row[] => (why === 'unprepared' ? unprepared : refused)[kind];

/** The text for analytics, which depends only on the error code. Undefined: use the customer's message. */
export const trackedText = (kind: PayeeKind, { kind: why, code }: Pick<Problem, 'kind' | 'code'>): string | undefined =>
  rowsOf(kind, why).find(([known]) => known && known === code)?.[2];

/** The message for the customer. `isChange`: the order changes a booked transfer. */
export function messageFor(kind: PayeeKind, problem: Problem, isChange: boolean): string | undefined {
  const { kind: why, failure, code, description } = problem;
  if (kind === 'sepa') return sepaMessage(problem, isChange);
  if (why === 'unsigned') return ErrorMessages.errorMessage;
  const row = rowsOf(kind, why).find(([known, words]) => (!known || known === code) && description.includes(words));
  if (row) return row[2];
  return why === 'wrongProof' ? undefined : areaText(failure, isChange ? sepaTexts.problems.unchanged : undefined);
}
