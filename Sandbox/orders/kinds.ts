import { canRevokeTaxes, revocationDeadline } from '../../App/Utils/revocation';
import { defaultTimeCutOff } from '../../App/Utils/calendar';
import type { FirstDateOptions } from '../../App/Utils/calendar';
import { startOfDay } from '../../App/Utils/dates';
import { isIban } from '../identifiers';
import type { Order, OrderKind } from './order';

/** How the kinds of payment differ. */
interface Kind {
  /** In the movement that the customer reads, and on the sandbox's page. */
  name: string;
  /** Why the money moved, in the banks' common code. */
  cause: string;
  /** On which days, and until when, the bank executes such orders. */
  days: FirstDateOptions;
  /** Whether money can be sent to an account by that name. Without it the payee needs none. */
  isAccount?: (iban: string) => boolean;
  /** Until when the money can still come back after it has left. Without it, it's gone at once. */
  finalAt?: (order: Order) => Date;
  /** Where it isn't enough that the order is booked or running. */
  isRevocable?: (order: Order, now: number) => boolean;
}

const anyMoment: FirstDateOptions = { anyDay: true, coTime: [] };
const workingDays: FirstDateOptions = { coTime: defaultTimeCutOff };

const finalAt = ({ day, urgent }: Order): Date => revocationDeadline(day, { urgent, now: day });

export const kinds: Record<OrderKind, Kind> = {
  transfer: { name: 'Bonifico', cause: '26', days: workingDays, isAccount: isIban, finalAt },
  instant: { name: 'Bonifico istantaneo', cause: '26', days: anyMoment, isAccount: isIban },
  taxRelief: { name: 'Bonifico per agevolazioni fiscali', cause: '26', days: workingDays, isAccount: isIban, finalAt },
  // Other continents number their accounts as they like.
  foreign: {
    name: 'Bonifico extra SEPA',
    cause: '26',
    days: workingDays,
    isAccount: (text) => /\d/.test(text),
    finalAt,
  },
  internal: { name: 'Giroconto', cause: '34', days: { anyDay: true, coTime: [23, 59] }, isAccount: isIban },
  tax: {
    name: 'Pagamento F23/F24',
    cause: '19',
    days: { coTime: [20, 0] },
    finalAt: ({ day }) => new Date(new Date(day).setHours(20, 0, 0, 0)),
    isRevocable: ({ state }, now) => (state === 'booked' || state === 'running') && canRevokeTaxes(now),
  },
  slip: { name: 'Bollettino', cause: '50', days: workingDays },
  mav: {
    name: 'MAV/RAV',
    cause: '50',
    days: workingDays,
    isRevocable: ({ state, day }, now) =>
      state === 'booked' || (state === 'executed' && startOfDay(day).getTime() === startOfDay(now).getTime()),
  },
  topUp: { name: 'Ricarica telefonica', cause: '50', days: anyMoment },
};
