import type { Lead } from '../../Models/customer';
import type { RevolvingAccount } from '../../Models/products';

/** Which products the bank offers to a customer who doesn't hold them. A current account can always be asked for. */

/** Cards that customers ask for themselves have a number that begins with "20": one is enough. */
export const isCreditCardOffered = (cards: Pick<RevolvingAccount, 'dossierNumber'>[]): boolean =>
  !cards.some(({ dossierNumber }) => dossierNumber.startsWith('20'));

export const isPersonalLoanOffered = (leads: Lead[]): boolean => leads.some(({ subType }) => subType === 'PP');
