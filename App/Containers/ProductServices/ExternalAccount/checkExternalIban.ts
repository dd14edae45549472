import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';

const verdicts = ['OK', 'KO', 'NA'] as const;

/** "NA": the other bank doesn't take part in the check, so the account's holder is unknown. */
export type IbanVerdict = (typeof verdicts)[number];

interface CheckAnswer {
  /** The result of the IBAN check, which the bank sends next to the answer's `data`, not inside it. */
  messageResponse?: { result?: string | null } | null;
}

/** Asks another bank if the account belongs to the person with this fiscal code. Undefined: the session has expired. */
export async function checkExternalIban(iban: string, fiscalCode?: string | null): Promise<IbanVerdict | undefined> {
  const answer = await callChannelPlainService('POST', '/digitalbank/checkexternalibanmngmdt/checkexternaliban/', {
    body: { iban, fiscalCode, channel: 'APP' },
  });
  if (!answer) return undefined;
  const { result } = (answer as CheckAnswer).messageResponse ?? {};
  const verdict = verdicts.find((known) => known === result);
  // An unknown result counts as a failed check, which the customer can repeat.
  if (!verdict) throw new BankFailure('malformed');
  return verdict;
}
