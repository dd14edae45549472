import { addWorkingDays } from '../App/Utils/calendar';
import type { Customer } from './customer';
import { digitsOf } from './identifiers';

/** Takes money from its customers by mandate. */
export interface Company {
  id: string;
  name: string;
  /** Whether its mandates can be ended and locked at the bank ("A"), on paper there, or only at the company's. */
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

/** Who may take money from an account by themselves. What a mandate is at present is worked out, never stored. */
export interface Mandate {
  key: string;
  /** The company's own name for it, in capitals. */
  reference: string;
  company: Company;
  /** The account's dossier number. */
  account: string;
  payer: string;
  /** For one debit only. */
  isSingle?: boolean;
  /** When the customer requested for it, and for its end. */
  requested: number;
  endRequested?: number;
  blocked?: boolean;
}

/** `asked` and `ending` are on their way to the company, which takes a working day. */
export type MandateState = 'requested' | 'active' | 'blocked' | 'ending' | 'ended';

/** When the company has answered what was requested then. */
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
