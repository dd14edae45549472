import type { Address, Persona } from '../../../Models/customer';
import { addWorkingDays, getFirstDate } from '../../../Utils/calendar';
import { ValidationPatterns } from '../../../Utils/validation';
import { texts } from './texts';

/** An address to which the bank can send a draft: "D" is the customer's domicile, "R" the registered residence. */
export interface ShippingAddress {
  type: 'D' | 'R';
  title: string;
  text: string;
}

const parts = ['city', 'postalCode', 'street', 'province', 'number'] as const;

/**
 * The addresses that the customer can choose from: domicile and residence if they differ, otherwise only one of them.
 */
export function shippingAddresses({ registry, residency, domicile }: Persona): ShippingAddress[] {
  const print = ({ street, number, postalCode, city, province }: Address) =>
    `${registry?.name ?? ''} ${registry?.surname ?? ''} \n${street ?? ''}, ${number ?? ''}, ${postalCode ?? ''}. ${city ?? ''} (${province ?? ''})`;
  const differs = !residency || parts.some((part) => domicile?.[part] !== residency[part]);
  return [
    ...(domicile && differs ? [{ type: 'D' as const, title: 'Domicilio', text: print(domicile) }] : []),
    ...(residency ? [{ type: 'R' as const, title: 'Residenza', text: print(residency) }] : []),
  ];
}

/** Timestamp of the draft's issue: three working days after the first day on which the bank can process the order. */
export const emissionDate = (): number => addWorkingDays(getFirstDate(), 3).getTime();

/**
 * The error text for the payee's name, or `undefined` if it is valid. A name without a letter is refused: nobody could
 * cash a draft made out to blanks or apostrophes.
 */
export function findPayeeProblem(payee: string): string | undefined {
  if (!payee) return texts.payee.missing;
  const isName = ValidationPatterns.EXTENDED_NAME.test(payee) && /\p{L}/u.test(payee) && payee.length <= 30;
  return isName ? undefined : texts.payee.invalid;
}
