import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import type { ServletService } from '../Http';
import { requestOtp, validOtp } from '../sharedCalls';

const customerCode = () => userSelectors.getBauPersonaCliente(store.getState())?.codice ?? '';

/** Settings for servlet operations, whose SMS codes are sent and checked by services of their own. */
export const byServletCode = (service: ServletService) => ({
  confirmedBy: 'code' as const,
  correlationId: null,
  prepare: () => requestOtp(service, customerCode()),
  checkCode: (code: string) => validOtp(service, code, customerCode()),
});
