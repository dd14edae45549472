import { clearCookies } from '../Device/cookies';
import type { MainRegistry, Persona, UserInfo } from '../Models/customer';
import { setFraudCookies } from './fraudIdentifiers';
import { callChannelPlainService, callService } from './Http';
import type { ServletService } from './Http';
import { API } from './Http/servletServices';
import { writeLog } from './logging';

/** A typed code counts for one operation only, which goes by the name of its servlet. */
const operationOf = (service: ServletService) => API[service].split('/')[1] ?? '';

/** Sends the customer a code by SMS for the operation that the service confirms. */
export const requestOtp = (service: ServletService, codiceCliente: string) =>
  callService('RequestOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    identificativoOperazione: operationOf(service),
  });

/** Rejects when the code is wrong. */
export const validOtp = (service: ServletService, otp: string, codiceCliente: string) =>
  callService('SendOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    servizio: operationOf(service),
    otp,
    identificativoOperazione: operationOf(service),
  });

/** The state of a dossier, as the servlets know it. */
export const getStatoPratica = <T>(idPratica: string) => callService<T[]>('GetProductDetails', { idPratica });

/** The option to change a loan's instalments; a loan without it is refused. */
export const getStatoPraticaEvasta = <T>(numPratica: string) => callService<T[]>('GetSoftLoanDetails', { numPratica });

/** What the next instalment of an account is made of. */
export const getComposizioneRata = <T>(numeroConto: string) => callService<T[]>('GetRateDetails', { numeroConto });

export const initUserSession = () => callService<UserInfo>('GetAllUserInfo');

/** Who the customer is, as the digital bank knows them. */
export const getProfile = () =>
  callChannelPlainService<{ customerData?: { person?: Persona; mainRegistry?: MainRegistry } }>('GET', 'GetProfile');

/** Leaves nobody's session behind. The fraud detection has to know, though, which phone the next login comes from. */
export async function removeAllCookies(): Promise<void> {
  const now = new Date();
  try {
    await clearCookies();
    await setFraudCookies();
    const time = { epoch: now.getTime(), fullDateWithTimezone: now.toString() };
    writeLog('INFO', 'Login: CookieManager.clearAll =>', { time });
  } catch (error) {
    writeLog('ERROR', 'CookieManager.clearAll failed', error);
  }
}
