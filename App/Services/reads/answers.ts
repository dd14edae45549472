import { BankFailure } from '../../Models/bank';
import type { BauResponse, ChannelResponse } from '../../Models/bank';

/** What a channel service gives; null when it says that there is nothing. */
export function dataOf<Data>(answer: ChannelResponse<Data> | undefined): Data | null | undefined {
  if (!answer) return undefined;
  // A bare object without its envelope may be anybody's.
  if (answer.data === undefined) throw new BankFailure('malformed');
  return answer.data;
}

/** The first record of a servlet's list; null for an empty one. */
export const firstOf = <Content>(answer: BauResponse<Content[]> | undefined): Content | null | undefined =>
  answer && (answer.objReturn[0] ?? null);
