import { isGoodPassword } from '../../App/Utils/validation';
import { done, refused } from '../answers';
import type { Module } from '../bank';
import { isConfirmedByCode, noteExecuted } from '../operations';

const SERVLETS = '/clienti/pmc/appjson';

/** The code for a new password is sent for the one, and judged for the other. */
export const PASSWORD_CHANGE = 'CHGPWD';
export const PASSWORD_LINK = 'GetLinkServizioCambiaPasswordServlet';

/** Customers who are in change their password: the code is checked for the link that leads there. */
export const password: Module = {
  services: {
    [`POST ${SERVLETS}/${PASSWORD_LINK}`]: (call) => {
      const { servizio } = call.json<{ servizio?: string }>();
      return servizio === 'cambioPassword' ? done('/cambio-password') : refused('Servizio sconosciuto');
    },

    [`POST ${SERVLETS}/CambioPasswordServlet`]: (call, bank, customer) => {
      const { oldPassword, newPassword = '' } = call.json<{ oldPassword?: string; newPassword?: string }>();
      // So the real one writes it: its accent has been garbled on the way.
      if (oldPassword !== customer.password) {
        return refused('La password precedente che hai inserito non Ã¨ corretta');
      }
      if (!isGoodPassword(newPassword) || newPassword === oldPassword) {
        return refused('La password inserita non rispetta i criteri di sicurezza');
      }
      if (!isConfirmedByCode(bank, customer, PASSWORD_LINK)) return refused('Operazione non confermata');
      noteExecuted(bank, customer, 'Cambio della password');
      customer.password = newPassword;
      return done();
    },
  },
};
