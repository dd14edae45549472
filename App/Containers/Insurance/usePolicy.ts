import type { OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { areDetailsOf, useOndevaDetails } from '../Products/useInsuranceProducts';

/** The customer's policy with that number; without one, the policy that hasn't ended. */
export function usePolicy(dossierNumber?: string) {
  const { details, read } = useOndevaDetails();
  const named = useSelector(userSelectors.getOndevaLightSingle(dossierNumber));
  const visible = useSelector(userSelectors.getOndevaVisibleFromUI);
  const policy = dossierNumber === undefined ? (visible.find(({ status }) => status !== 'CLO') ?? visible[0]) : named;
  const own = policy && details && areDetailsOf(details, policy.dossierNumber) ? details : undefined;
  return { policy, details: own, read };
}

/** What a change begins with. */
export interface CurrentPolicy {
  policy: OndevaPolicy;
  details: OndevaDetails;
}

/**
 * The same for pages that change the policy: each change says again all that the policy holds, so what has changed since
 * must have been read before.
 */
export function useCurrentPolicy(dossierNumber?: string) {
  const { policy, details, read } = usePolicy(dossierNumber);
  const { isLoading, isRefreshing, failure, retry } = read;
  const isCurrent = !isLoading && !isRefreshing && !failure;
  const data: CurrentPolicy | null | undefined =
    isCurrent || !policy ? (policy && details ? { policy, details } : null) : undefined;
  return { data, isLoading: data === undefined && !failure, failure, retry };
}
