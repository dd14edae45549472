import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';

/** "NA": the other bank doesn't take part, and nobody knows. */
export type IbanVerdict = 'OK' | 'KO' | 'NA';

interface CheckAnswer {
  /** Beside the answer's data, and not in them. */
  messageResponse?: { result?: IbanVerdict | null } | null;
}

/** Asks the other bank whether the account is that person's. */
export async function checkExternalIban(iban: string, fiscalCode?: string | null): Promise<IbanVerdict | undefined> {
  const answer = await callChannelPlainService('POST', '/digitalbank/checkexternalibanmngmdt/checkexternaliban/', {
    body: { iban, fiscalCode, channel: 'APP' },
  });
  if (!answer) return undefined;
  const result = (answer as CheckAnswer).messageResponse?.result;
  if (!result) throw new BankFailure('malformed');
  return result;
}
