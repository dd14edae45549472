import type { RepaymentPlan } from '../products';

/**
 * One record for every payment that a customer orders, whatever it is called: the areas' services show it in their own
 * words and keep no payments of their own.
 */

export type OrderKind =
  | 'transfer'
  | 'instant'
  | 'taxRelief'
  | 'foreign'
  /** Between accounts of the same customer. */
  | 'internal'
  | 'tax'
  | 'slip'
  | 'mav'
  | 'topUp';

/**
 * `draft` put aside by the customer, `booked` for a later day, `running` the money has left but can still come back,
 * `executed` for good, `refused` on its day for lack of money, `revoked` by the customer. A recurring order runs until its
 * last payment.
 */
export type OrderState = 'draft' | 'booked' | 'running' | 'executed' | 'refused' | 'revoked';

interface Payee {
  name?: string;
  /** The surname, or a company's name. */
  lastName?: string;
  email?: string;
  iban?: string;
}

/** Makes an order on each of its days. Those past the end of a shorter month fall on its last day. */
export interface RecurringPlan {
  /** From one payment to the next. */
  months: number;
  day: number;
  first: number;
  /** Without it, until the customer ends it. */
  last?: number;
}

export interface Order {
  key: string;
  kind: OrderKind;
  state: OrderState;
  /** When the customer gave it. */
  placed: number;
  /** When it is to be paid, moved to the first day on which the bank does so. */
  day: number;
  cents: number;
  /** Always taken from the account, also when the rest is paid in instalments. */
  fees: number;
  /** The account, or the credit card, that pays: its dossier number. */
  payer: string;
  payee: Payee;
  reason?: string;
  /** A transfer that arrives the same day. */
  urgent?: boolean;
  /** The chosen instalments: the account's credit line pays, and the customer pays it back. */
  plan?: RepaymentPlan;
  recurring?: RecurringPlan;
  /** The recurring order that made this one. */
  madeBy?: string;
  /** When the money left. */
  charged?: number;
  /** What only the services of its kind say of it, such as a tax form's rows. */
  details?: Record<string, unknown>;
}
