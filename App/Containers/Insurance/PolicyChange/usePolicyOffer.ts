import { writeLog } from '../../../Services/logging';
import { useRead } from '../../../Services/reads';
import { getCheckInsuranceCompatibility, getDemandsAndNeeds } from './PolicyChangeService';

const log = (service: string) => (failure: unknown) => writeLog('ERROR', `OndevaModify: ${service} error`, failure);

/**
 * What the customer could have, and what has to be said of their needs. The page that leads to the changes asks whenever
 * they come to it; the changes themselves take what it has heard.
 */
export function usePolicyOffer({ keeps = false } = {}) {
  const offer = useRead(['ondevaOffer'], getCheckInsuranceCompatibility, {
    staysFresh: keeps,
    onFail: log('getCheckInsuranceCompatibility'),
  });
  const needs = useRead(['ondevaNeeds'], getDemandsAndNeeds, { staysFresh: keeps, onFail: log('getDemandAndNeeds') });
  return {
    offer,
    needs,
    /** For whoever presses on while something is missing: the next time it may be there. */
    askAgain: () => {
      for (const { failure, retry } of [offer, needs]) if (failure) retry();
    },
  };
}
