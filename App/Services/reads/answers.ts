import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse } from '../../Models/bank';

/** The `data` of a channel service's answer. `null` if the bank has none, `undefined` if the session has expired. */
export function dataOf<Data>(answer: ChannelResponse<Data> | undefined): Data | null | undefined {
  if (!answer) return undefined;
  // An answer without the field `data` may come from a gateway instead of the bank.
  if (answer.data === undefined) throw new BankFailure('malformed');
  return answer.data;
}

/** The first record of a servlet's list. `null` for an empty list, `undefined` if the session has expired. */
export const firstOf = <Content>(answer: BauResponse<Content[]> | undefined): Content | null | undefined =>
  answer && (answer.objReturn[0] ?? null);
