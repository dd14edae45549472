import type { InsurancePolicy, OndevaPolicy } from '../../Models/products';
import { whoIsIn } from '../../Services/products';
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

/** Policies that come with no other product. */
const isStandAlone = ({ insuranceType, procedureCode, insuranceCode, policyState }: InsurancePolicy): boolean =>
  insuranceType === 'STAND ALONE' && procedureCode === '0' && insuranceCode !== '0' && policyState !== 'non attiva';

/** It is over from the beginning of its last day. */
const isInForce = ({ policyState, validityExpiryDate }: InsurancePolicy): boolean =>
  policyState === 'attiva' && !(validityExpiryDate && toDate(validityExpiryDate).setHours(0, 0, 0, 0) <= Date.now());

/** Insurances in force, then those asked for, then the rest. */
export function arrangeInsurances(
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

/** All screens share one answer: who asks while the bank is being asked waits for the same one. */
let loading: { asker: string; done: Promise<void> } | undefined;

async function loadDetails(policies: OndevaPolicy[]): Promise<void> {
  const asker = whoIsIn();
  const asked = prepareActiveCoversPage(policies);
  const current = {
    asker,
    done: asked.then((details) => {
      // Neither an answer that a newer one has overtaken nor another customer's.
      if (details && loading === current && whoIsIn() === asker) store.dispatch(actions.setOndevaDetails(details));
    }),
  };
  loading = current;
  const end = () => {
    if (loading === current) loading = undefined;
  };
  await current.done.finally(end);
}

/** The customer's policies and insurances, in one list, with what the bank says of the modular policy. */
export function useInsuranceProducts() {
  const policies = useSelector(userSelectors.getOndevaVisibleFromUI);
  const insurances = useSelector(userSelectors.getInsuranceProductListVisibleFromUI);
  const requests = useSelector(userSelectors.getInsuranceOverviewRequestsInProgress);
  const ondevaDetails = useSelector(userSelectors.getOdvwDetails);

  const detailed = ondevaDetails?.service.ondevaPolicy?.dossierNumber;
  const genericProducts = arrangeInsurances(policies, insurances, requests).map((insurance) =>
    // The bank tells of one policy: an ended one beside it has no part in that.
    insurance.type === 'POLIZ_LIB' && ondevaDetails && insurance.product.dossierNumber === detailed
      ? { ...insurance, details: ondevaDetails }
      : insurance,
  );

  /** Asks what the modular policy covers and costs, unless it is known. After a change, `force` asks again. */
  async function getOndevaDetails(force = false): Promise<void> {
    if (force) return loadDetails(policies);
    if (ondevaDetails) return;
    await (loading?.asker === whoIsIn() ? loading.done : loadDetails(policies));
  }

  return { genericProducts, ondevaDetails, getOndevaDetails };
}
