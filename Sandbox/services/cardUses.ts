import { done, refused } from '../answers';
import type { Bank, Module } from '../bank';
import type { Customer } from '../customer';

/** A use of a card, as the app was told of it. */
interface SavedUse {
  dossierNumber: string;
  use: Record<string, unknown>;
}

const KEY = Symbol('saved uses');
const saved = (bank: Bank) => bank.slot(KEY, () => new Map<string, SavedUse>());

/** The use whose repayment the customer is about to change: the change itself names none. */
export const savedUseOf = (bank: Bank, { username }: Customer): SavedUse | undefined => saved(bank).get(username);

export const cardUses: Module = {
  services: {
    'POST /clienti/pmc/appjson/SalvaUtilizzoInSessioneServlet': (call, bank, customer) => {
      const { numeroConto, utilizzo } = call.json<{ numeroConto?: string; utilizzo?: SavedUse['use'] }>();
      const line = customer.lines.find(({ dossierNumber }) => dossierNumber === numeroConto);
      if (!line || !utilizzo) return refused('Pratica non trovata');
      saved(bank).set(customer.username, { dossierNumber: line.dossierNumber, use: utilizzo });
      return done();
    },
  },
};
