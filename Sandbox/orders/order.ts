import type { RepaymentPlan } from '../products';

/**
 * A customer's payment order, for all kinds of payment. Services convert orders to their own formats and store no
 * payments themselves.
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
 * `draft`: saved by the customer but not ordered. `booked`: waits for its day. `running`: paid, but the customer can
 * still revoke the order. `executed`: final. `refused`: there wasn't enough money on the day of payment. `revoked`:
 * cancelled by the customer. A recurring order is `running` until its last payment.
 */
export type OrderState = 'draft' | 'booked' | 'running' | 'executed' | 'refused' | 'revoked';

interface Payee {
  name?: string;
  /** The surname, or a company's name. */
  lastName?: string;
  email?: string;
  iban?: string;
}

/** The schedule of a recurring order. If a month is too short for `day`, the payment is made on its last day. */
export interface RecurringPlan {
  /** The number of months between two payments. */
  months: number;
  day: number;
  first: number;
  /** When the plan ends. Undefined: the plan continues until the customer revokes it. */
  last?: number;
}

export interface Order {
  key: string;
  kind: OrderKind;
  state: OrderState;
  placed: number;
  /**
   * When the bank executes the order: the requested day, or the next possible day. For a recurring order, the first
   * payment.
   */
  day: number;
  cents: number;
  /** The fees in cents. They are paid at once, even if the amount is paid in instalments. */
  fees: number;
  /** The dossier number of the account or credit card that pays. */
  payer: string;
  payee: Payee;
  reason?: string;
  /** The transfer arrives on the same day. */
  urgent?: boolean;
  /** The chosen instalment plan. The account's credit line pays the order, and the customer repays the credit line. */
  plan?: RepaymentPlan;
  recurring?: RecurringPlan;
  /** The key of the recurring order that created this payment. */
  madeBy?: string;
  charged?: number;
  /** Additional data that only this kind of payment has, such as the rows of a tax form. */
  details?: Record<string, unknown>;
}
