import { data, error } from '../answers';
import type { Module } from '../bank';
import { decipher } from '../encipher';
import { DEPOSIT_PRICING, interestOn } from '../interest';
import { referenceOf } from '../savings';

/** What the list of products doesn't say of a deposit account. */

const BASE = '/digitalbank/DepositAccountMng/rest/depositAccount/V1';

export const depositAccounts: Module = {
  services: {
    [`GET ${BASE}/depositAccountDetails/*`]: ({ rest: [key = ''] }, _bank, customer) => {
      const account = customer.accounts.find(({ dossierNumber }) => dossierNumber === decipher(key));
      if (account?.kind !== 'deposit') return error('DEP001', 'Conto deposito non trovato');
      return data({
        depositAccountDetails: {
          dossierNumber: account.dossierNumber,
          referenceCurrentAccount: { iban: referenceOf(customer, account) },
          pricing: DEPOSIT_PRICING,
          depositRechargeType: { recurrentPlan: { recurringState: null, state: null, amount: 0 } },
        },
      });
    },

    [`GET ${BASE}/taxDetails/*`]: ({ rest: [key = ''] }, bank, { accounts }) => {
      const account = accounts.find(({ kind, iban }) => kind === 'deposit' && iban === decipher(key));
      if (!account) return error('DEP001', 'Conto deposito non trovato');
      const { gross, net, since } = interestOn(account, bank.now());
      return data({ depositAccountReadDetails: { grossInterest: gross, netInterest: net, interestDate: since } });
    },
  },
};
