import type { AccountHolder, Registry } from '../../../Models/customer';
import { formatCapitalizeWordsString as capitalized } from '../../../Utils/text';

export interface HoldersAnswer {
  customerRegistry?: { role?: string | null; customerData?: { person?: { registry?: Registry | null } }[] | null }[];
}

const order = ['CLT', '', 'DEL', 'PRC'];
const placeOf = ({ role }: AccountHolder) => (order.includes(role) ? order.indexOf(role) : 1);

/** The customer first, then joint holders, those who act for them last. */
export const toHolders = ({ customerRegistry = [] }: HoldersAnswer): AccountHolder[] =>
  customerRegistry
    .flatMap(({ role, customerData }) => {
      // One text names the roles of all of them.
      const roles = role?.split(' ') ?? [];
      return (customerData ?? []).map(({ person }, index) => ({
        name: [person?.registry?.name, person?.registry?.surname].map(capitalized).filter(Boolean).join(' '),
        cf: person?.registry?.fiscalNumber ?? '',
        role: roles[index] ?? '',
      }));
    })
    .sort((a, b) => placeOf(a) - placeOf(b));
