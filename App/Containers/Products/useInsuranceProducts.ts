import type { OndevaDetails } from '../../Models/insurance';
import type { InsurancePolicy, OndevaPolicy } from '../../Models/products';
import { writeLog } from '../../Services/logging';
import { refreshProducts } from '../../Services/operations';
import { useRead } from '../../Services/reads';
import { thisSession } from '../../Services/thisSession';
import { actions, store, useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { toDate } from '../../Utils/dates';
import type { RequestInProgress } from '../../Utils/productLookup';
import { arrange, requestEntries } from './genericProducts';
import type { GenericProduct, InsuranceType, ProductPolizzaStatus } from './genericProducts';
import { prepareActiveCoversPage } from './policyService';

const policyStates: Record<string, ProductPolizzaStatus> = {
  OK: 'ACTIVE',
  IND: 'IN_DEACTIVATION',
  STB: 'STAND_BY',
  CLO: 'CLOSED',
};

/** True for policies that don't belong to another product. Inactive ones ("non attiva") don't count. */
const isStandAlone = ({ insuranceType, procedureCode, insuranceCode, policyState }: InsurancePolicy): boolean =>
  insuranceType === 'STAND ALONE' && procedureCode === '0' && insuranceCode !== '0' && policyState !== 'non attiva';

/** A policy ends at the start of its expiry date, not at the end of that day. */
export const isInForce = ({ policyState, validityExpiryDate }: InsurancePolicy): boolean =>
  policyState === 'attiva' && !(validityExpiryDate && toDate(validityExpiryDate).setHours(0, 0, 0, 0) <= Date.now());

/** Sorts insurances in force first, then requested ones, then the rest. */
function arrangeInsurances(
  policies: OndevaPolicy[],
  insurances: InsurancePolicy[],
  requests: RequestInProgress[],
): GenericProduct<InsuranceType | 'REQUEST_IN_PROGRESS'>[] {
  const products: GenericProduct<InsuranceType>[] = [
    ...policies.map((product) => ({
      type: 'POLIZ_LIB' as const,
      id: `POLIZ_LIB ${product.dossierNumber}`,
      product,
      state: policyStates[product.status ?? ''],
    })),
    ...insurances.filter(isStandAlone).map((product) => ({
      type: 'ASS' as const,
      id: `ASS ${product.insuranceCode} ${product.policy ?? ''}`,
      product,
      state: isInForce(product) ? ('ACTIVE' as const) : ('EXPIRED' as const),
    })),
  ];
  return arrange(products, requestEntries(requests), ({ state }) => (state === 'ACTIVE' ? -1 : 1));
}

/** The key for loading the modular policy's details. Operations that change the policy must renew this read. */
export const ondevaDetailsKey = ['ondevaDetails'] as const;

async function loadDetails(): Promise<OndevaDetails | null | undefined> {
  const isCurrent = thisSession();
  // A reload usually follows a change of the policy. The list of policies is then outdated, too, so reload it first.
  if (userSelectors.getOdvwDetails(store.getState())) await refreshProducts();
  const details = await prepareActiveCoversPage(userSelectors.getOndevaVisibleFromUI(store.getState()));
  if (details !== undefined && isCurrent()) store.dispatch(actions.setOndevaDetails(details));
  return details;
}

/**
 * What the modular policy covers and costs. `details` keeps its old value during a reload and after a failed one, so
 * screens that change the policy must check `read`.
 */
export function useOndevaDetails({ waits = false } = {}) {
  const hasPolicy = useSelector(userSelectors.getOndevaVisibleFromUI).length > 0;
  const details = useSelector(userSelectors.getOdvwDetails);
  const read = useRead(ondevaDetailsKey, loadDetails, {
    waits: waits || !hasPolicy,
    staysFresh: true,
    onFail: (failure) => writeLog('ERROR', 'ko get ondeva details', failure),
  });
  return { details, read };
}

/** Do these details belong to the policy with this number? The bank sends details of one policy only. */
export const areDetailsOf = (details: OndevaDetails, dossierNumber: string): boolean =>
  details.service.ondevaPolicy?.dossierNumber === dossierNumber;

/** The customer's policies and insurances in one list. `withDetails` loads what the modular policy covers and costs. */
export function useInsuranceProducts({ withDetails = false } = {}) {
  const policies = useSelector(userSelectors.getOndevaVisibleFromUI);
  const insurances = useSelector(userSelectors.getInsuranceProductListVisibleFromUI);
  const requests = useSelector(userSelectors.getInsuranceOverviewRequestsInProgress);
  const { details: ondevaDetails } = useOndevaDetails({ waits: !withDetails });

  return arrangeInsurances(policies, insurances, requests).map((insurance) =>
    insurance.type === 'POLIZ_LIB' && ondevaDetails && areDetailsOf(ondevaDetails, insurance.product.dossierNumber)
      ? { ...insurance, details: ondevaDetails }
      : insurance,
  );
}
