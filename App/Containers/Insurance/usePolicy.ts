import type { OndevaDetails } from '../../Models/insurance';
import type { OndevaPolicy } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { findCurrentPolicy, hasEnded } from '../../Utils/insurance';
import { areDetailsOf, useOndevaDetails } from '../Products/useInsuranceProducts';

/** Without a policy number, returns the current policy. */
export function usePolicy(dossierNumber?: string) {
  const { details, read } = useOndevaDetails();
  const named = useSelector(userSelectors.getOndevaLightSingle(dossierNumber));
  const visible = useSelector(userSelectors.getOndevaVisibleFromUI);
  const policy = dossierNumber === undefined ? findCurrentPolicy(visible) : named;
  const own = policy && details && areDetailsOf(details, policy.dossierNumber) ? details : undefined;
  return { policy, details: own, read };
}

export interface CurrentPolicy {
  policy: OndevaPolicy;
  details: OndevaDetails;
}

/**
 * `data` is undefined until the policy is up to date, and null if there is none that can be changed. For screens that
 * lead to a change: a change sends all coverages again, so outdated ones would undo an earlier change.
 */
export function useCurrentPolicy(dossierNumber?: string) {
  const { policy, details, read } = usePolicy(dossierNumber);
  const { isLoading, isRefreshing, failure, retry } = read;
  const isBusy = isLoading || isRefreshing;
  const current: CurrentPolicy | null = policy && details ? { policy, details } : null;
  // The bank may send the details of another policy. This one exists nevertheless, so `data` isn't null then.
  const isMissing = !current && !!policy && !hasEnded(policy);
  const data = policy && (isBusy || failure || isMissing) ? undefined : current;
  return { data, isLoading: data === undefined && isBusy && !failure, failure, retry };
}
