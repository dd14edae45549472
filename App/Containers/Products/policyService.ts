import { BankFailure } from '../../Models/bank';
import type { CoversPage, OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import { readCoversPage } from '../../Utils/coversPage';
import { getPrepareActiveCoversPageRequest } from '../../Utils/insurance';

/**
 * Loads what the customer's modular policy covers and costs. Undefined if the bank has no data about the policy, or if
 * the session has expired.
 */
export async function prepareActiveCoversPage(policies: OndevaPolicy[]): Promise<OndevaDetails | undefined> {
  const { prepareRequest, ondevaService } = getPrepareActiveCoversPageRequest(policies);
  const answer = await callChannelPlainService<CoversPage & { messageResponse?: { code?: string } }>(
    'POST',
    'PreparerActiveCoversPage',
    { body: prepareRequest },
  );
  if (answer?.data?.messageResponse?.code !== 'OK') return undefined;
  const { messageResponse: _, ...page } = answer.data;
  const details = readCoversPage(page, ondevaService);
  if (!details) throw new BankFailure('malformed');
  return details;
}
