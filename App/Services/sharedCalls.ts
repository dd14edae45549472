import { clearCookies } from '../Device/cookies';
import type { MainRegistry, Persona, UserInfo } from '../Models/customer';
import { setFraudCookies } from './fraudIdentifiers';
import { callChannelPlainService, callService } from './Http';
import { writeLog } from './logging';

/** Loads the data of a product's dossier ("pratica") from the servlets. */
export const getStatoPratica = <T>(idPratica: string) => callService<T[]>('GetProductDetails', { idPratica });

/** Loads the option to change a loan's instalments. Rejects for a loan without that option. */
export const getStatoPraticaEvasta = <T>(numPratica: string) => callService<T[]>('GetSoftLoanDetails', { numPratica });

/** Loads the next instalment of a card or credit line, and its parts. */
export const getComposizioneRata = <T>(numeroConto: string) => callService<T[]>('GetRateDetails', { numeroConto });

export const initUserSession = () => callService<UserInfo>('GetAllUserInfo');

export const getProfile = () =>
  callChannelPlainService<{ customerData?: { person?: Persona; mainRegistry?: MainRegistry } }>('GET', 'GetProfile');

/** Deletes all cookies, and with them any old session. Sets the fraud-detection cookies again, for the next login. */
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
