import { isBankFailure } from '../../Models/bank';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { callService } from '../Http';
import type { ServletService } from '../Http';
import { API } from '../Http/servletServices';
import { judgeFailure, WrongCode } from './outcome';

/** An SMS code is valid for one operation only, which the bank identifies by the name of its servlet. */
const operationOf = (service: ServletService) => API[service].split('/')[1] ?? '';

export const requestOtp = (service: ServletService, codiceCliente: string) =>
  callService('RequestOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    identificativoOperazione: operationOf(service),
  });

/**
 * Checks an SMS code. Rejects with `WrongCode` if the bank refuses the code. `checkingService`: the service for which
 * the bank checks the code, if that isn't the service for which it was sent.
 */
export const validOtp = (service: ServletService, otp: string, codiceCliente: string, checkingService = service) =>
  callService('SendOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    servizio: operationOf(checkingService),
    otp,
    identificativoOperazione: operationOf(service),
  }).catch((failure: unknown) => {
    const isRefused = isBankFailure(failure) && judgeFailure(failure).kind === 'refused';
    throw isRefused ? new WrongCode('refused', failure) : failure;
  });

const customerCode = () => userSelectors.getBauPersonaCliente(store.getState())?.codice ?? '';

/** Settings for servlet operations, whose SMS codes are sent and checked by services of their own. */
export const byServletCode = (service: ServletService) => ({
  confirmedBy: 'code' as const,
  correlationId: null,
  prepare: () => requestOtp(service, customerCode()),
  checkCode: (code: string) => validOtp(service, code, customerCode()),
});
