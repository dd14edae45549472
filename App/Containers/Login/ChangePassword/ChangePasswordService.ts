import { callService } from '../../../Services/Http';
import { API } from '../../../Services/Http/servletServices';
import type { Operation } from '../../../Services/operations';
import { judgeFailure } from '../../../Services/operations/outcome';
import { alsoAcceptPassword, rememberPassword } from '../../../Services/session';
import { requestOtp } from '../../../Services/sharedCalls';

interface PasswordChange {
  /** The customer's own. */
  codiceCliente: string;
  codiceFiscale: string | null;
  oldPassword: string;
  newPassword: string;
}

/** The code is sent for one service and judged for another, which then leads to the change. */
const sentFor = API.ModifyPassword.slice(1);
const judgedFor = API.GetLinkCambioPassword.slice(1);

async function checkCode(otp: string, { codiceCliente }: PasswordChange) {
  const right = await callService('SendOtp', {
    attivazione: false,
    modifica: false,
    codiceCliente,
    servizio: judgedFor,
    otp,
    identificativoOperazione: sentFor,
  });
  return right && callService('GetLinkCambioPassword', { codiceCliente, servizio: 'cambioPassword' });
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
    // From now on operations are confirmed with the new one, wherever the customer is by then.
    if (answer) rememberPassword(newPassword);
    return answer;
  },
  refresh: null,
};
