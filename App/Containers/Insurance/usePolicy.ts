import type { OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { areDetailsOf, useOndevaDetails } from '../Products/useInsuranceProducts';

/** Without a policy number, returns the first policy that isn't closed. */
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
 * Returns the policy only when it is up to date. Screens that change the policy need this: a change sends all coverages
 * again, so outdated ones would undo an earlier change.
 */
export function useCurrentPolicy(dossierNumber?: string) {
  const { policy, details, read } = usePolicy(dossierNumber);
  const { isLoading, isRefreshing, failure, retry } = read;
  const isCurrent = !isLoading && !isRefreshing && !failure;
  const data: CurrentPolicy | null | undefined =
    isCurrent || !policy ? (policy && details ? { policy, details } : null) : undefined;
  return { data, isLoading: data === undefined && !failure, failure, retry };
}
