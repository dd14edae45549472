import type { Lead } from '../../Models/customer';
import { toText } from '../../Utils/text';

/** Customers who have a credit card whose dossier number begins with "20" can't request another one. */
export const isCreditCardOffered = (cards: { dossierNumber: string | number }[]): boolean =>
  !cards.some(({ dossierNumber }) => toText(dossierNumber).startsWith('20'));

export const isPersonalLoanOffered = (leads: Lead[]): boolean => leads.some(({ subType }) => subType === 'PP');
