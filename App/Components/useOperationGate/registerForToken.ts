import { callChannelPlainService } from '../../Services/Http';
import { reportFailure } from '../../Services/failures';
import type { Report } from '../../Services/failures';
import { showMessage } from '../../Services/feedback';
import { writeLog } from '../../Services/logging';
import { monitor } from '../../Services/monitoring';
import { refreshRegistry } from '../../Services/operations';
import { ErrorMessages } from '../../Utils/errorMessages';

const activation = monitor('HB_TRASV', 'gestione_cellulare_otp');

const registerRSAUser = () =>
  callChannelPlainService<{ isRegistered?: boolean }>('POST', 'RegisterRSA', {
    body: {},
    monitoring: activation.first('attiva_otp'),
  });

const banner = ErrorMessages['appjson.generic'];

/** Announces the customer to the bank as one whose phone is to sign. Says whether the phone may get its token now. */
export async function registerForToken(name: string, at: NonNullable<Report['at']>): Promise<boolean> {
  let log = `${name} : ERRORE HANDLE REGISTRATION RSA`;
  try {
    const answer = await registerRSAUser();
    writeLog('DEBUG', `${name} : RISPOSTA HANDLE REGISTRATION RSA`, answer);
    if (!answer) return false;
    if (answer.data?.isRegistered !== true) {
      // The button would seem dead.
      showMessage('error', banner);
      return false;
    }
    log = `${name} : ERRORE INIT USER SESSION`;
    // The partner bank has given them a number, which goes along with what they confirm.
    return (await refreshRegistry()) !== undefined;
  } catch (failure) {
    reportFailure(failure, { log, at, banner });
    return false;
  }
}
