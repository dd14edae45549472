import { addWorkingDays } from '../App/Utils/calendar';
import type { Customer } from './customer';
import { digitsOf } from './identifiers';

export interface Company {
  id: string;
  name: string;
  /** How customers end or lock a mandate: "A" in the app, "B" on paper at the bank, "N" only through the company. */
  seda: 'A' | 'B' | 'N';
}

const company = (name: string, seda: Company['seda'] = 'A'): Company => ({
  id: `IT${digitsOf(`creditor ${name}`, 2)}0010000${digitsOf(name, 11)}`,
  name,
  seda,
});

export const companies = {
  energy: company('Lumena Energia SpA'),
  light: company('Luce & Gas del Lario'),
  gym: company('Palestra Ondaviva'),
  telephone: company('Telefonia Pontile SpA'),
  water: company('Acquedotto Valbruna', 'B'),
  magazine: company('Rivista Quadrante', 'N'),
};

/** Allows a company to take money from an account. `stateOfMandate` computes the current state from the dates. */
export interface Mandate {
  key: string;
  /** The company's reference for the mandate, in capitals. */
  reference: string;
  company: Company;
  /** The account's dossier number. */
  account: string;
  payer: string;
  /** The mandate allows a single debit only. */
  isSingle?: boolean;
  requested: number;
  endRequested?: number;
  blocked?: boolean;
}

/** `requested` and `ending` mandates wait for the company's answer, which takes a working day. */
export type MandateState = 'requested' | 'active' | 'blocked' | 'ending' | 'ended';

export const companyAnswerDate = (requested: number): number => addWorkingDays(requested, 1).getTime();

export function stateOfMandate({ requested, endRequested, blocked }: Mandate, now: number): MandateState {
  if (endRequested) return now < companyAnswerDate(endRequested) ? 'ending' : 'ended';
  if (now < companyAnswerDate(requested)) return 'requested';
  return blocked ? 'blocked' : 'active';
}

export function addMandate(customer: Customer, requested: number, given: Omit<Mandate, 'key' | 'requested'>): Mandate {
  const key = digitsOf(`mandate ${customer.username} ${customer.mandates.length}`, 12);
  const mandate = { ...given, key, requested };
  customer.mandates.push(mandate);
  return mandate;
}
