import { addWorkingDays } from '../App/Utils/calendar';
import { digitsOf, ibanOf } from './identifiers';

/** A customer's wish to bring what another bank does for them over to here. */
export interface Portability {
  id: string;
  /** As the services write it: "In sospeso", "In attesa di firma", "In esecuzione", "Completata", "Rifiutata". */
  status: string;
  /** What the list says while the request itself knows better already. */
  listedStatus?: string;
  /** The account here. */
  iban: string;
  from: { iban: string; bank: string };
  /** When it takes effect. */
  day: number;
  /** Made by somebody else, who holds the old account as well. */
  isCosigned?: boolean;
  /** All that was asked for, as it came. */
  request: Record<string, unknown>;
}

const DAY = 86_400_000;

const banks: Record<string, string> = { '05999': 'Banca del Verbano', '03999': 'Credito Olona' };

export const bankOf = (iban: string): string => banks[iban.slice(5, 10)] ?? '';

export function newPortability(
  iban: string,
  day: number,
  status: string,
  given: Partial<Portability> = {},
): Portability {
  const from = ibanOf(`old ${iban} ${status}`, { abi: '05999', cab: '11101' });
  return {
    id: digitsOf(`portability ${iban} ${day} ${status}`, 8),
    status,
    iban,
    from: { iban: from, bank: bankOf(from) },
    day,
    request: { permOrderFlag: true, allPermOrderFlag: true },
    ...given,
  };
}

/** One of each kind, and one that the list has still to hear of. */
export const somePortabilities = (iban: string, now: number): Portability[] => [
  newPortability(iban, now + 20 * DAY, 'In esecuzione'),
  newPortability(iban, now - 60 * DAY, 'Completata'),
  newPortability(iban, now - 90 * DAY, 'Rifiutata'),
  newPortability(iban, addWorkingDays(now, 25).getTime(), 'In sospeso', { listedStatus: 'In esecuzione' }),
];

/** What is being carried out is done on its day. */
export const statusOf = ({ status, day }: Portability, now: number): string =>
  status === 'In esecuzione' && day <= now ? 'Completata' : status;
