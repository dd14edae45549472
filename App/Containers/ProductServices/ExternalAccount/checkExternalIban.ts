import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';

const verdicts = ['OK', 'KO', 'NA'] as const;

/** "NA": the other bank doesn't take part, and nobody knows. */
export type IbanVerdict = (typeof verdicts)[number];

interface CheckAnswer {
  /** Beside the answer's data, and not in them. */
  messageResponse?: { result?: string | null } | null;
}

/** Asks the other bank whether the account is that person's. */
export async function checkExternalIban(iban: string, fiscalCode?: string | null): Promise<IbanVerdict | undefined> {
  const answer = await callChannelPlainService('POST', '/digitalbank/checkexternalibanmngmdt/checkexternaliban/', {
    body: { iban, fiscalCode, channel: 'APP' },
  });
  if (!answer) return undefined;
  const { result } = (answer as CheckAnswer).messageResponse ?? {};
  const verdict = verdicts.find((one) => one === result);
  // Any other word leaves the customer without an answer: they can ask again.
  if (!verdict) throw new BankFailure('malformed');
  return verdict;
}
