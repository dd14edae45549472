import { addWorkingDays } from '../App/Utils/calendar';
import { digitsOf, ibanOf } from './identifiers';

/** A customer's request to move direct debits, standing orders and other services from another bank to this one. */
export interface Portability {
  id: string;
  /** "In sospeso", "In attesa di firma", "In esecuzione", "Completata" or "Rifiutata". */
  status: string;
  /** The outdated status that the list still shows, while the request's details already show `status`. */
  listedStatus?: string;
  /** The account at this bank. */
  iban: string;
  from: { iban: string; bank: string };
  /** When the move takes effect. */
  day: number;
  /** The request was made by another holder of the old account. */
  isCosigned?: boolean;
  /** The request's data, exactly as the app sent it. */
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

export const somePortabilities = (iban: string, now: number): Portability[] => [
  newPortability(iban, now + 20 * DAY, 'In esecuzione'),
  newPortability(iban, now - 60 * DAY, 'Completata'),
  newPortability(iban, now - 90 * DAY, 'Rifiutata'),
  newPortability(iban, addWorkingDays(now, 25).getTime(), 'In sospeso', { listedStatus: 'In esecuzione' }),
];

/** The status of a request at `now`. "In esecuzione" becomes "Completata" on the day of the move. */
export const statusOf = ({ status, day }: Portability, now: number): string =>
  status === 'In esecuzione' && day <= now ? 'Completata' : status;
