import type { Place } from '../../../Components/Form/PostcodeField';
import { addWorkingDays, getCurrentDate, getFirstDate } from '../../../Utils/calendar';
import { addDays, startOfDay } from '../../../Utils/dates';
import { printDate } from '../../../Utils/dates';
import { findDayProblem } from '../../../Utils/dayChoice';
import { ValidationPatterns } from '../../../Utils/validation';

/** All of them, or only those that are named. */
type Extent = 'all' | 'some';

/** Who tells the others of the new IBAN. */
type Announcer = 'customer' | 'zynera';

export interface Entry {
  /** Stays with the field while others come and go. */
  id: number;
  text: string;
}

/** Who pays the customer regularly. */
export interface Payer {
  name: string;
  /** Three letters. */
  nation: string;
  address: string;
  number: string;
  /** In Italy; the bank finds the town. */
  cap: string;
  place?: Place;
  /** Abroad. */
  city: string;
}

/** What the customer wants to bring over from another bank. */
export interface UlvestaModel {
  portingIban: string;
  /** When it takes effect: a moment of the day; NaN while it is being typed. */
  portabilityDate: number;
  hasIncoming: boolean;
  hasOutgoing: boolean;
  hasRecurring: boolean;
  closesAccount: boolean;
  payer: Payer;
  outgoing?: Extent;
  ibanList: Entry[];
  recurring?: Extent;
  recurList: Entry[];
  announcer?: Announcer;
}

/** Thirteen working days after the first on which the bank can begin. */
export const firstDay = (): number => addWorkingDays(getFirstDate(), 13).getTime();

export const lastDay = (): number => addDays(getCurrentDate(), 90).getTime();

export const noPayer: Payer = { name: '', nation: '', address: '', number: '', cap: '', city: '' };

export const entriesOf = (texts: string[] = []): Entry[] =>
  (texts.length > 0 ? texts : ['']).map((text, id) => ({ id, text }));

export const newRecord = (): UlvestaModel => ({
  portingIban: '',
  portabilityDate: firstDay(),
  hasIncoming: false,
  hasOutgoing: false,
  hasRecurring: false,
  closesAccount: false,
  payer: noPayer,
  ibanList: entriesOf(),
  recurList: entriesOf(),
});

const WRONG_FORM = 'Inserisci un formato corretto';

export const ibanProblem = (iban: string): string | undefined =>
  ValidationPatterns.IBAN_EU.test(iban) ? undefined : WRONG_FORM;

export const mandateProblem = (number: string): string | undefined => (number.trim() ? undefined : WRONG_FORM);

export const dayProblem = (day: number): string | undefined =>
  findDayProblem(printDate(day), { minDate: startOfDay(firstDay()), maxDate: lastDay() });

const ITALY = 'ITA';

export const isItalian = ({ nation }: Payer): boolean => nation === ITALY;

export const cityOf = (payer: Payer): string => (isItalian(payer) ? (payer.place?.city ?? '') : payer.city);

/** The steps of a request, in their order. What isn't brought over is not asked about. */
export type Step =
  | 'oldAccount'
  | 'newAccount'
  | 'choices'
  | 'payer'
  | 'payerAddress'
  | 'outgoing'
  | 'ibanList'
  | 'recurring'
  | 'recurList'
  | 'announcement'
  | 'confirmation';

const isNeeded: Partial<Record<Step, (record: UlvestaModel) => boolean>> = {
  payer: ({ hasIncoming }) => hasIncoming,
  payerAddress: ({ hasIncoming }) => hasIncoming,
  outgoing: ({ hasOutgoing }) => hasOutgoing,
  ibanList: ({ hasOutgoing, outgoing }) => hasOutgoing && outgoing === 'some',
  recurring: ({ hasRecurring }) => hasRecurring,
  recurList: ({ hasRecurring, recurring }) => hasRecurring && recurring === 'some',
  // Whoever is paid by the customer hears of it from the bank anyway.
  announcement: ({ hasIncoming, hasRecurring }) => hasIncoming || hasRecurring,
};

const steps: Step[] = [
  'oldAccount',
  'newAccount',
  'choices',
  'payer',
  'payerAddress',
  'outgoing',
  'ibanList',
  'recurring',
  'recurList',
  'announcement',
  'confirmation',
];

export const stepsOf = (record: UlvestaModel): Step[] => steps.filter((step) => isNeeded[step]?.(record) ?? true);

const areRight = (entries: Entry[], findProblem: (text: string) => string | undefined) =>
  entries.every(({ text }) => findProblem(text) === undefined);

/** Whether a step has all that it asks for. */
export const isComplete: Record<Step, (record: UlvestaModel) => boolean> = {
  oldAccount: ({ portingIban }) => ibanProblem(portingIban) === undefined,
  newAccount: ({ portabilityDate }) => dayProblem(portabilityDate) === undefined,
  choices: ({ hasIncoming, hasOutgoing, hasRecurring, closesAccount }) =>
    hasIncoming || hasOutgoing || hasRecurring || closesAccount,
  payer: ({ payer }) => !!payer.name.trim() && !!payer.nation,
  payerAddress: ({ payer }) => !!payer.address.trim() && !!payer.number.trim() && !!cityOf(payer).trim(),
  outgoing: ({ outgoing }) => !!outgoing,
  ibanList: ({ ibanList }) => areRight(ibanList, ibanProblem),
  recurring: ({ recurring }) => !!recurring,
  recurList: ({ recurList }) => areRight(recurList, mandateProblem),
  announcement: ({ announcer }) => !!announcer,
  confirmation: () => true,
};
