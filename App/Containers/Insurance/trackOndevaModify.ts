import type { Coverage } from '../../Models/insurance';
import { trackAction } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { setTrackingWarranty } from '../../Utils/ondeva';

type Change = 'new' | 'modify' | 'delete';

const lastStep: Record<Change, number> = { new: 7, modify: 2, delete: 1 };

/** Reports a completed change to analytics. `coverages` are the policy's coverages before the change. */
export function trackOndevaModify(
  page: PageName,
  dossierNumber: string,
  change: Change,
  coverages: Pick<Coverage, 'coverage' | 'price'>[],
): void {
  const summary = {
    product_name: 'dudedaz iderid',
    step_name: 'Riepilogo',
    prestito_assicurazione: '',
    cod_assicurazione: '',
    polizza: setTrackingWarranty(coverages),
  };
  const policy = { ...summary, service_name: 'modifica_polizza', step_number: lastStep[change] };
  trackAction(page, { dossierNumber, overrideConfig: policy }, 'acq_polizza_libera_mod');
  if (change === 'new') return;
  const coverage = { ...summary, service_name: 'modifica_copertura_polizza', step_number: '1' };
  trackAction(page, { dossierNumber, overrideConfig: coverage }, 'mod_copertura_polizza_libera');
}
