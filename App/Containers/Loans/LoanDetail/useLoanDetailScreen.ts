import { reportFailure } from '../../../Services/failures';
import { writeLog } from '../../../Services/logging';
import { useProductServices } from '../../../Services/productServices';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { flexibleLoan } from '../flexibleLoan';
import { useDossier } from '../useDossier';
import { isFixed, repaymentPlan } from './repaymentPlan';

export function useLoanDetailScreen({ page }: DetailPage, numeroPratica: string) {
  const at = { page, step_number: 1, step_name: 'Dettaglio prestito personale' };
  const { dossier, state } = useDossier(numeroPratica, { at });
  const loan = useSelector(userSelectors.getStandardLoanSingle(numeroPratica));
  const insurances = useSelector(userSelectors.getInsuranceProductListVisibleFromUI);
  const { getEnabledServices } = useProductServices();

  const { key, ask } = flexibleLoan(numeroPratica);
  const option = useRead(key, ask, {
    waits: !state.data,
    onFail: (failure) => {
      if (!isFixed(failure)) {
        const log = 'ko get stato pratica evasta (loan detail)';
        reportFailure(failure, { log, at, banner: ErrorMessages['appjson.generic'] });
        return;
      }
      writeLog('INFO', 'Pratica con rata fissa', failure);
      reportFailure(failure, { at });
    },
  });

  const isInsured = insurances.some(({ procedureCode }) => procedureCode === numeroPratica);
  return {
    state,
    funded: loan?.fundedAmount,
    plan: repaymentPlan({ praticaEvasta: dossier?.praticaEvasta, state: state.data, option }),
    isPlanLoading: option.isLoading && !state.failure && state.data !== null,
    services: getEnabledServices(
      isInsured ? [{ key: 'PP_ASSICURAZIONI', params: { numeroPratica, productType: 'PP' } }] : [],
    ),
  };
}
