import { isGoodPassword } from '../../App/Utils/validation';
import { done, refused } from '../answers';
import type { Module } from '../bank';
import { isConfirmedByCode, recordExecuted } from '../operations';

const SERVLETS = '/clienti/pmc/appjson';

/** To change a password, the app requests an SMS code for `PASSWORD_CHANGE`, but has it checked for `PASSWORD_LINK`. */
export const PASSWORD_CHANGE = 'CHGPWD';
export const PASSWORD_LINK = 'GetLinkServizioCambiaPasswordServlet';

/** Lets logged-in customers change their password. recovery.ts is for customers who have forgotten it. */
export const password: Module = {
  services: {
    [`POST ${SERVLETS}/${PASSWORD_LINK}`]: (call) => {
      const { servizio } = call.json<{ servizio?: string }>();
      return servizio === 'cambioPassword' ? done('/cambio-password') : refused('Servizio sconosciuto');
    },

    [`POST ${SERVLETS}/CambioPasswordServlet`]: (call, bank, customer) => {
      const { oldPassword, newPassword = '' } = call.json<{ oldPassword?: string; newPassword?: string }>();
      // The real bank sends this text with a broken "è", and the app looks for exactly this text.
      if (oldPassword !== customer.password) {
        return refused('La password precedente che hai inserito non Ã¨ corretta');
      }
      if (!isGoodPassword(newPassword) || newPassword === oldPassword) {
        return refused('La password inserita non rispetta i criteri di sicurezza');
      }
      if (!isConfirmedByCode(bank, customer, PASSWORD_LINK)) return refused('Operazione non confermata');
      recordExecuted(bank, customer, 'Cambio della password');
      customer.password = newPassword;
      return done();
    },
  },
};
