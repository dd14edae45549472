import { BankFailure } from '../../Models/bank';
import type { CoversPage, OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import { readCoversPage } from '../../Utils/coversPage';
import { getPrepareActiveCoversPageRequest, hasEnded, serviceFor } from '../../Utils/insurance';

/**
 * The policy that the bank's answer is about. The request can't name one, so for a customer with several policies the
 * answer may be about another one than the app expects.
 */
const findOwner = (policies: OndevaPolicy[], { infoPolicy }: CoversPage): OndevaPolicy | undefined =>
  policies.find(
    ({ dossierNumber, extDossierNumber }) =>
      infoPolicy?.insuranceNumber && [dossierNumber, extDossierNumber].includes(infoPolicy.insuranceNumber),
  );

/**
 * Loads what the customer's modular policy covers and costs. Null if the policy has ended and the insurer no longer has
 * data about it, undefined if the session has expired.
 */
export async function prepareActiveCoversPage(policies: OndevaPolicy[]): Promise<OndevaDetails | null | undefined> {
  const { prepareRequest, ondevaService } = getPrepareActiveCoversPageRequest(policies);
  const answer = await callChannelPlainService<CoversPage & { messageResponse?: { code?: string } }>(
    'POST',
    'PreparerActiveCoversPage',
    { body: prepareRequest },
  );
  if (!answer) return undefined;
  const { messageResponse, ...page } = answer.data ?? {};
  if (messageResponse?.code !== 'OK') {
    const { ondevaPolicy } = ondevaService;
    if (!ondevaPolicy || hasEnded(ondevaPolicy)) return null;
    throw new BankFailure('refused');
  }
  const owner = findOwner(policies, page);
  const details = readCoversPage(page, owner ? serviceFor(owner) : ondevaService);
  if (!details) throw new BankFailure('malformed');
  return details;
}
