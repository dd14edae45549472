import type { OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { areDetailsOf, useOndevaDetails } from '../Products/useInsuranceProducts';

/** Without a policy number, returns the first policy that isn't closed, or else the first one. */
export function usePolicy(dossierNumber?: string) {
  const { details, read } = useOndevaDetails();
  const named = useSelector(userSelectors.getOndevaLightSingle(dossierNumber));
  const visible = useSelector(userSelectors.getOndevaVisibleFromUI);
  const policy = dossierNumber === undefined ? (visible.find(({ status }) => status !== 'CLO') ?? visible[0]) : named;
  const own = policy && details && areDetailsOf(details, policy.dossierNumber) ? details : undefined;
  return { policy, details: own, read };
}

export interface CurrentPolicy {
  policy: OndevaPolicy;
  details: OndevaDetails;
}

/**
 * `data` is undefined until the policy is up to date, and null if there is none. For screens that lead to a change: a
 * change sends all coverages again, so outdated ones would undo an earlier change.
 */
export function useCurrentPolicy(dossierNumber?: string) {
  const { policy, details, read } = usePolicy(dossierNumber);
  const { isLoading, isRefreshing, failure, retry } = read;
  const isCurrent = !isLoading && !isRefreshing && !failure;
  const data: CurrentPolicy | null | undefined =
    isCurrent || !policy ? (policy && details ? { policy, details } : null) : undefined;
  return { data, isLoading: data === undefined && !failure, failure, retry };
}
