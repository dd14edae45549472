import { data, error } from '../answers';
import type { Module } from '../bank';
import { decipher } from '../encipher';
import { referenceOf } from '../savings';

/** What the list of products doesn't say of a deposit account. */

const BASE = '/digitalbank/DepositAccountMng/rest/depositAccount/V1';

export const depositAccounts: Module = {
  services: {
    [`GET ${BASE}/depositAccountDetails/*`]: ({ rest: [key = ''] }, _bank, customer) => {
      const account = customer.accounts.find(({ dossierNumber }) => dossierNumber === decipher(key));
      if (account?.kind !== 'deposit') return error('DEP001', 'Conto deposito non trovato');
      return data({ depositAccountDetails: { referenceCurrentAccount: { iban: referenceOf(customer, account) } } });
    },
  },
};
