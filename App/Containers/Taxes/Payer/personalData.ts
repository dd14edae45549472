import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';
import { customerOf } from '../../Payments/senderAccount';
import type { PersonalData } from './payer';

/** Loads what the bank knows about the person with this fiscal code. Undefined if the session has expired. */
export async function getPersonalData(fiscalCode: string, ndg?: string | null): Promise<PersonalData | undefined> {
  const answer = await callChannelPlainService<PersonalData>('GET', 'TaxPaymentsPersonalData', {
    pathParts: [encodeURIComponent(fiscalCode)],
    query: customerOf(ndg),
  });
  const data = dataOf(answer);
  return data === undefined ? undefined : (data ?? {});
}
