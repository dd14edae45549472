/*
 * Lists a customer's software tokens and activates new ones in two requests. The first checks name
 * and number, remembers a new serial number for the customer and sends a code; the second needs
 * that same serial number and the code, then stores the token and returns its file. The remembered
 * serial numbers live in the bank's module state, which also decides whether another code may be
 * sent in between.
 */
import { genRanHex } from '../../App/Utils/identifiers';
import { writeTokenFile } from '../../App/Utils/tokenFile';
import { data, error } from '../answers';
import type { Bank, Module } from '../bank';
import { checkCode, sendCode } from '../codes';
import type { Customer, Token } from '../customer';
import { digitsOf } from '../identifiers';

interface TokenBody {
  authData?: string | null;
  deviceInfo?: {
    deviceIdentifier?: string | null;
    physicalDeviceIdentifier?: string | null;
    rsaInfo?: { rsaSerialNumber?: string | null; aliasDevice?: string | null; deviceId?: string | null };
  };
}

/**
 * Sending and checking must use the same purpose, because the code is looked up by it.
 */
const PURPOSE = 'token';
const TOKENS = '/digitalbank/OTPMng/rest/otp/V1/tokens';
const MAX_TOKENS = 3;

/**
 * A symbol is unique, so this state can't clash with another module's key.
 */
const PREPARED = Symbol('prepared tokens');
/** By user name: the serial number of the software token that the customer is about to activate. */
const preparedOf = (bank: Bank) => bank.moduleState(PREPARED, () => new Map<string, string>());

const send = (bank: Bank, customer: Customer) =>
  sendCode(bank, customer, PURPOSE, 'attivare il token su questo telefono', 8);

export const tokens: Module = {
  services: {
    // The seed is taken out of each record. It leaves this module only through the token file.
    [`GET ${TOKENS}`]: (_call, _bank, customer) =>
      data({ deviceInfoList: customer.tokens.map(({ seed: _seed, ...token }) => token) }),

    [`POST ${TOKENS}`]: (call, bank, customer) => {
      const { deviceIdentifier, rsaInfo } = call.json<TokenBody>().deviceInfo ?? {};
      // The phone's own token doesn't count, since activation will replace it. A customer with
      // three tokens can therefore activate again on one of those phones, even under the same
      // name: only two others remain.
      const others = customer.tokens.filter((token) => token.deviceIdentifier !== deviceIdentifier);
      if (others.some((token) => token.rsaInfo?.aliasDevice === rsaInfo?.aliasDevice)) {
        return error('F003', 'Nome già in uso');
      }
      if (others.length >= MAX_TOKENS) return error('TIBMOBTOK905', 'Numero massimo di token');
      const rsaSerialNumber = `ZT${genRanHex(10).toUpperCase()}`;
      // Preparing again overwrites the earlier serial number, so only the latest one can be
      // activated.
      preparedOf(bank).set(customer.username, rsaSerialNumber);
      send(bank, customer);
      return data({ deviceInfo: { rsaInfo: { rsaSerialNumber } } });
    },

    [`POST ${TOKENS}/000000`]: (call, bank, customer) => {
      const { authData, deviceInfo } = call.json<TokenBody>();
      const { rsaSerialNumber: serialNumber, aliasDevice = '', deviceId } = deviceInfo?.rsaInfo ?? {};
      // Checked before the code, so a request with an unknown serial number never gets as far as
      // checkCode.
      if (!serialNumber || preparedOf(bank).get(customer.username) !== serialNumber) {
        return error('TIBMOBTOK902', 'Attivazione non preparata');
      }
      const code = authData ?? '';
      if (checkCode(bank, customer, PURPOSE, code) !== 'right') return error('FAF9012', 'Codice errato');
      // Removed only after a right code: a wrong one leaves the activation prepared, while a
      // successful one can't be repeated with the same serial number.
      preparedOf(bank).delete(customer.username);
      const seed = genRanHex(64);
      const token: Token = {
        seed,
        deviceIdentifier: deviceInfo?.deviceIdentifier ?? genRanHex(16),
        physicalDeviceIdentifier: deviceInfo?.physicalDeviceIdentifier,
        rsaInfo: { aliasDevice, rsaSerialNumber: serialNumber },
      };
      // The new token replaces the phone's old one, and comes first because the app lists only two.
      const others = customer.tokens.filter(({ deviceIdentifier }) => deviceIdentifier !== token.deviceIdentifier);
      customer.tokens = [token, ...others];
      const rivedoToken = writeTokenFile({ serialNumber, seed, code, deviceId: deviceId ?? '' });
      return data({ deviceInfo: { rsaInfo: { rsaSerialNumber: serialNumber, aliasDevice, rivedoToken } } });
    },

    /** Registers the customer at the partner bank. Phones can sign only for registered customers. */
    'POST /digitalbank/CustomerManagementMng/rest/customerManagement/V1/registerCustomerRSA': (
      _call,
      _bank,
      customer,
    ) => {
      // Registering again keeps the number that the customer already has.
      customer.ndgKRT ??= digitsOf(`partner ${customer.username}`, 8);
      return data({ isRegistered: true });
    },

    'POST /digitalbank/OTPMng/rest/otp/V1/activationCodes': (_call, bank, customer) => {
      // Without a prepared activation there is nothing to send a code for. The refusal travels
      // inside a normal data answer, not through error().
      if (!preparedOf(bank).has(customer.username)) {
        return data({ esitoResponse: { esito: 'error', codeceEsito: 'TIBMOBTOK900' } });
      }
      send(bank, customer);
      return data({ esitoResponse: { esito: 'OK', codeceEsito: '0' } });
    },
  },
};
