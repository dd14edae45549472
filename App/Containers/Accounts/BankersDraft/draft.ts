import type { Address, Persona } from '../../../Models/customer';
import { addWorkingDays, getFirstDate } from '../../../Utils/calendar';
import { ValidationPatterns } from '../../../Utils/validation';
import { texts } from './texts';

/** Where a draft can be sent: "D" to where the customer lives, "R" to where they are registered. */
export interface ShippingAddress {
  type: 'D' | 'R';
  title: string;
  text: string;
}

const parts = ['city', 'postalCode', 'street', 'province', 'number'] as const;

/** Both, where they differ in anything. */
export function shippingAddresses({ registry, residency, domicile }: Persona): ShippingAddress[] {
  const print = ({ street, number, postalCode, city, province }: Address) =>
    `${registry?.name ?? ''} ${registry?.surname ?? ''} \n${street ?? ''}, ${number ?? ''}, ${postalCode ?? ''}. ${city ?? ''} (${province ?? ''})`;
  const differs = !residency || parts.some((part) => domicile?.[part] !== residency[part]);
  return [
    ...(domicile && differs ? [{ type: 'D' as const, title: 'Domicilio', text: print(domicile) }] : []),
    ...(residency ? [{ type: 'R' as const, title: 'Residenza', text: print(residency) }] : []),
  ];
}

/** Three working days after the first day on which the bank can do anything about it. */
export const emissionDate = (): number => addWorkingDays(getFirstDate(), 3).getTime();

/** A draft made out to blanks would be nobody's. */
export function findPayeeProblem(payee: string): string | undefined {
  if (!payee) return texts.payee.missing;
  const isName = ValidationPatterns.EXTENDED_NAME.test(payee) && /\p{L}/u.test(payee) && payee.length <= 30;
  return isName ? undefined : texts.payee.invalid;
}
