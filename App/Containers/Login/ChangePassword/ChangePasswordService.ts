import { callService } from '../../../Services/Http';
import { API } from '../../../Services/Http/servletServices';
import type { Operation } from '../../../Services/operations';
import { judgeFailure } from '../../../Services/operations/outcome';
import { alsoAcceptPassword, rememberPassword } from '../../../Services/session';
import { requestOtp } from '../../../Services/sharedCalls';

interface PasswordChange {
  codiceCliente: string;
  codiceFiscale: string | null;
  oldPassword: string;
  newPassword: string;
}

/** The bank sends the SMS code under the name of one service but checks it under the name of another. */
const sendingService = API.ModifyPassword.slice(1);
const checkingService = API.GetLinkCambioPassword.slice(1);

async function checkCode(otp: string, { codiceCliente }: PasswordChange) {
  const isCodeCorrect = await callService('SendOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    servizio: checkingService,
    otp,
    identificativoOperazione: sendingService,
  });
  return isCodeCorrect && callService('GetLinkCambioPassword', { codiceCliente, servizio: 'cambioPassword' });
}

export const passwordChange: Operation<PasswordChange, unknown[]> = {
  kind: 'passwordChange',
  confirmedBy: 'code',
  fraudName: () => 'cambio password',
  correlationId: null,
  prepare: ({ codiceCliente }) => requestOtp('ModifyPassword', codiceCliente),
  checkCode,
  async execute({ input: { codiceCliente, codiceFiscale, newPassword, oldPassword } }) {
    const changed = callService('ChangePassword', {
      nome: '',
      cognome: '',
      numCliente: codiceCliente,
      codFiscale: codiceFiscale,
      carta: null,
      newPassword,
      oldPassword,
    });
    const answer = await changed.catch((failure: unknown) => {
      if (judgeFailure(failure).kind === 'unknown') alsoAcceptPassword(newPassword);
      throw failure;
    });
    // The customer confirms operations with the new password from now on, even after leaving this screen.
    if (answer) rememberPassword(newPassword);
    return answer;
  },
  refresh: null,
};
