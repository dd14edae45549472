import { writeLog } from '../../../Services/logging';
import { useRead } from '../../../Services/reads';
import { getCheckInsuranceCompatibility, getDemandsAndNeeds } from './PolicyChangeService';

const log = (service: string) => (failure: unknown) => writeLog('ERROR', `OndevaModify: ${service} error`, failure);

/**
 * Loads the coverages on offer and the questions about the customer's needs. The list of packs reloads them at every
 * visit; screens that change a pack pass `staysFresh` to reuse the loaded data.
 */
export function usePolicyOffer({ staysFresh = false } = {}) {
  const offer = useRead(['ondevaOffer'], getCheckInsuranceCompatibility, {
    staysFresh,
    onFail: log('getCheckInsuranceCompatibility'),
  });
  const needs = useRead(['ondevaNeeds'], getDemandsAndNeeds, {
    staysFresh,
    onFail: log('getDemandAndNeeds'),
  });
  return {
    offer,
    needs,
    retryFailed: () => {
      for (const { failure, retry } of [offer, needs]) if (failure) retry();
    },
  };
}
