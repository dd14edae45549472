import { canRevokeTaxes, revocationDeadline } from '../../App/Utils/revocation';
import { defaultTimeCutOff } from '../../App/Utils/calendar';
import type { FirstDateOptions } from '../../App/Utils/calendar';
import { startOfDay } from '../../App/Utils/dates';
import { isIban } from '../../App/Utils/validation';
import type { Order, OrderKind } from './order';

interface Kind {
  /** The name that the customer reads in the account's movements. */
  name: string;
  /** The banks' common code for the reason of a movement. */
  cause: string;
  /** The days and the cut-off time for executing such orders. */
  days: FirstDateOptions;
  /** Checks the payee's account number. Undefined: the payee needs no account. */
  isAccount?: (iban: string) => boolean;
  /** When a paid order becomes final and can't be refunded any more. Undefined: at once. */
  finalAt?: (order: Order) => Date;
  /** Overrides the usual rule that customers can revoke booked and running orders. */
  isRevocable?: (order: Order, now: number) => boolean;
}

const anyMoment: FirstDateOptions = { anyDay: true, coTime: [] };
const workingDays: FirstDateOptions = { coTime: defaultTimeCutOff };

const finalAt = ({ day, urgent }: Order): Date => revocationDeadline(day, { urgent, now: day });

export const kinds: Record<OrderKind, Kind> = {
  transfer: { name: 'Bonifico', cause: '26', days: workingDays, isAccount: isIban, finalAt },
  instant: { name: 'Bonifico istantaneo', cause: '26', days: anyMoment, isAccount: isIban },
  taxRelief: { name: 'Bonifico per agevolazioni fiscali', cause: '26', days: workingDays, isAccount: isIban, finalAt },
  // Account numbers outside the SEPA area have no common format.
  foreign: {
    name: 'Bonifico extra SEPA',
    cause: '26',
    days: workingDays,
    isAccount: (text) => /\d/.test(text),
    finalAt,
  },
  internal: { name: 'Giroconto', cause: '34', days: anyMoment, isAccount: isIban },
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
