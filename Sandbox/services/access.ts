import { data, error, OK } from '../answers';
import type { Module } from '../bank';
import { operation } from '../operations';
import { isMobile } from '../phones';

const CUSTOMERS = '/digitalbank/CustomerManagementMng/rest/customerManagement/V1';
const CREDENTIALS = '/digitalbank/UnlockUserCredentialMng/rest/userCredential/V1';

interface ContactBody {
  oldOtpContact?: string;
  newOtpContact?: string;
}

const contactChange = operation<string>('Numero di cellulare per i codici', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['004FAF9011', 'Authentication failed'],
  isSame: (call, number) => call.json<ContactBody>().newOtpContact === number,
});

const deletion = operation<string>('Eliminazione dell’account');

const withoutPrefix = (phone: string) => phone.replace('+39', '');

export const access: Module = {
  services: {
    'GET /digitalbank/OTPMng/rest/otp/V1/authentications': () => data(OK),

    [`GET ${CUSTOMERS}/otpContacts`]: (_call, _bank, { person }) =>
      data({ otpContact: withoutPrefix(person.phone), rsaOtpType: 'SMS' }),

    [`POST ${CUSTOMERS}/otpContactUpdates`]: (call, bank, customer) => {
      const { oldOtpContact, newOtpContact = '' } = call.json<ContactBody>();
      if (oldOtpContact !== withoutPrefix(customer.person.phone)) return error('OTP001', 'Numero attuale diverso');
      if (!isMobile(newOtpContact)) return error('OTP002', 'Numero di cellulare non valido');
      const signs = { a: customer.person.fiscalCode };
      return data({ correlationId: contactChange.prepare(bank, customer, newOtpContact, signs) });
    },

    [`PUT ${CUSTOMERS}/otpContacts`]: (call, bank, customer) =>
      contactChange.execute(call, bank, customer, (number) => {
        customer.person.phone = `+39${number}`;
        return data(OK);
      }),

    [`POST ${CREDENTIALS}/prepareDeleteUser`]: (call, bank, customer) => {
      const { userId } = call.json<{ userId?: string }>();
      if (userId !== customer.username) return error('USR001', 'Utente sconosciuto');
      return data({ correlationId: deletion.prepare(bank, customer, customer.username) });
    },

    [`POST ${CREDENTIALS}/deleteUser`]: (call, bank, customer) =>
      deletion.execute(call, bank, customer, (username) => {
        bank.customers = bank.customers.filter((one) => one.username !== username);
        return data(OK);
      }),
  },
};
