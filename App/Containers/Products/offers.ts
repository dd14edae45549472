import type { Lead } from '../../Models/customer';
import type { RevolvingAccount } from '../../Models/products';

/** A customer can request only one credit card. Requested cards have a dossier number that begins with "20". */
export const isCreditCardOffered = (cards: Pick<RevolvingAccount, 'dossierNumber'>[]): boolean =>
  !cards.some(({ dossierNumber }) => dossierNumber.startsWith('20'));

export const isPersonalLoanOffered = (leads: Lead[]): boolean => leads.some(({ subType }) => subType === 'PP');
