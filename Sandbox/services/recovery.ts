import { createGUID } from '../../App/Utils/identifiers';
import { isGoodPassword } from '../../App/Utils/validation';
import { data, error, OK } from '../answers';
import type { Bank, Module } from '../bank';
import { addressOf } from '../bankAddress';
import { checkCode, sendCode } from '../codes';
import type { Customer } from '../customer';

interface Reset {
  customer: Customer;
  until: number;
}

const HOUR = 3_600_000;

/** Password resets, by the token in the link that the customer gets by e-mail. */
const RESETS = Symbol('password resets');
const resets = (bank: Bank) => bank.moduleState(RESETS, () => new Map<string, Reset>());

interface Body {
  usercredential?: {
    userId?: string;
    phoneNumber?: string;
    tokenId?: string;
    otpId?: string;
    otpUncoded?: string;
    password?: string;
    confirmPassword?: string;
  };
}

const CODE = 'password';
const CREDENTIALS = '/digitalbank/UserCredentialMng/rest/public/userCredential/V1';
const LINK = '/appBD/webapp/digital-bank-customer-login/modificaPassword';

const hasPhone = ({ person }: Customer, typed = '') => person.phone === `+39${typed}`;

const unknown = () => error('FUC01', 'Dati non corretti');

export const recovery: Module = {
  open: {
    [`GET ${CREDENTIALS}/userCredentials`]: ({ query }, bank) => {
      const customer = bank.customers.find(
        (one) => one.person.fiscalCode === query.get('fiscalCode') && hasPhone(one, query.get('phoneNumber') ?? ''),
      );
      if (!customer) return unknown();
      bank.send('email', customer.person.email, `Il tuo nome utente è ${customer.username}.`);
      return data(OK);
    },

    [`POST ${CREDENTIALS}/tokens`]: (call, bank) => {
      const { userId = '', phoneNumber } = call.json<Body>().usercredential ?? {};
      const customer = bank.find(userId);
      if (!customer || !hasPhone(customer, phoneNumber)) return unknown();
      const token = createGUID();
      resets(bank).set(token, { customer, until: bank.now() + HOUR });
      const link = `${addressOf(call)}${LINK}/${token}`;
      bank.send('email', customer.person.email, `Scegli una nuova password entro un’ora: ${link}`);
      return data(OK);
    },

    [`POST ${CREDENTIALS}/userCredentials`]: (call, bank) => {
      const { tokenId = '' } = call.json<Body>().usercredential ?? {};
      const reset = resets(bank).get(tokenId);
      if (!reset || reset.until < bank.now()) return error('FUC04', 'Link scaduto');
      const { customer } = reset;
      sendCode(bank, customer, CODE, 'cambiare la password');
      return data({
        ...OK,
        usercredential: {
          userId: customer.username,
          phoneNumber: customer.person.phone,
          otpId: tokenId,
          password: null,
        },
      });
    },

    [`POST ${CREDENTIALS}/userCredentials/execute`]: (call, bank) => {
      const { otpId = '', otpUncoded = '', password = '', confirmPassword } = call.json<Body>().usercredential ?? {};
      const reset = resets(bank).get(otpId);
      if (!reset || reset.until < bank.now() || !isGoodPassword(password) || password !== confirmPassword)
        return unknown();
      const { customer } = reset;
      if (password === customer.password) return data({ messageResponse: { code: '007FA0016' } });
      if (checkCode(bank, customer, CODE, otpUncoded) !== 'right') return error('007FAF9012', 'Codice errato');
      resets(bank).delete(otpId);
      customer.password = password;
      customer.passwordExpired = false;
      return data(OK);
    },
  },
};
