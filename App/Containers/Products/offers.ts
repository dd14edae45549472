import type { Lead } from '../../Models/customer';
import type { RevolvingAccount } from '../../Models/products';

/** Customers who have a credit card whose dossier number begins with "20" can't request another one. */
export const isCreditCardOffered = (cards: Pick<RevolvingAccount, 'dossierNumber'>[]): boolean =>
  !cards.some(({ dossierNumber }) => dossierNumber.startsWith('20'));

export const isPersonalLoanOffered = (leads: Lead[]): boolean => leads.some(({ subType }) => subType === 'PP');
