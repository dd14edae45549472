/*
 * Financing takes three steps: `offer` lists the plans for the chosen movements, `prepare` fixes
 * one plan and returns a correlation ID, and `execute` passes the prepared data to `finance`. The
 * first two steps go through `read`, which matches the request with the customer's own movements,
 * and through `orderOf`, which adds up their amounts. `finance` checks the conditions again, then
 * records a use of the credit line and credits the account with the same amount. The remaining
 * service lists a line's running plans.
 */
import { data, error, OK } from '../answers';
import type { BankAnswer, Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { operation } from '../operations';
import type { NewOrder } from '../orders';
import { chosenPlan, offerInstalments } from '../orders/offers';
import type { PlanRecord } from '../orders/offers';
import { availableOnLine, lineBehind, post } from '../products';
import type { Account, CardUse, Movement, RepaymentPlan } from '../products';
import { firstDueDate, runningPlans } from '../repayments';

/**
 * Lets customers pay back account payments in instalments: the account gets the money back, and its credit line takes
 * over the debt.
 */

const BASE = '/digitalbank/InstallmentMng/rest/installment/V1';

interface MovementRecord {
  operationNumber?: string;
  /** The movement's amount in euros. */
  amount?: string;
}

interface Body {
  senderCurrentAccount?: { iban?: string };
  /**
   * A request may send one movement as a plain object or several as an array; `read` turns both
   * into an array.
   */
  transaction?: MovementRecord | MovementRecord[];
  installment?: { repaymentPlans?: { repaymentPlan?: PlanRecord[] } };
}

interface Financed {
  account: Account;
  movements: Movement[];
  plan: RepaymentPlan;
}

const financing = operation<Financed>('Rateizzazione', { wrongPassword: ['G001', 'Password errata'] });

/**
 * The sign is dropped, so "-120.50" and "120.50" both give 12050. A missing amount gives NaN,
 * which equals nothing, so `read` rejects that movement.
 */
const centsOf = ({ amount }: MovementRecord) => Math.round(Math.abs(Number(amount)) * 100);

/**
 * Finds the account and the movements that the request names. Undefined if one of them is unknown, or if a movement
 * is named twice, can't be paid in instalments or has another amount.
 */
function read({ accounts }: Customer, { senderCurrentAccount, transaction = [] }: Body) {
  const account = accounts.find(({ iban }) => iban === senderCurrentAccount?.iban);
  const records = [transaction].flat();
  // A record that fails a check adds nothing here, which leaves the list shorter than the request.
  const movements = records.flatMap((record) => {
    const movement = account?.movements.find(({ number }) => number === record.operationNumber);
    return movement?.instalments && Math.abs(movement.cents) === centsOf(record) ? [movement] : [];
  });
  // One comparison finds both rejected and repeated records. If three records name two different
  // movements, the set has size 2, not 3, and the whole request fails. An empty request fails on
  // the first condition.
  const areValid = movements.length > 0 && new Set(movements).size === records.length;
  return account && areValid ? { account, movements } : undefined;
}

/**
 * Describes the movements as a single order, so that the offer code can price them together:
 * payments of -12050 and -8000 cents give 20050.
 */
const orderOf = ({ account, movements }: Pick<Financed, 'account' | 'movements'>): NewOrder => ({
  kind: 'transfer',
  payer: account.dossierNumber,
  payee: {},
  cents: movements.reduce((all, { cents }) => all + Math.abs(cents), 0),
});

const notFinanceable = () => error('TOL001', 'Movimenti non rateizzabili');

const offer: Service = (call, bank, customer) => {
  const body = call.json<Body>();
  const found = read(customer, body);
  if (!found) return notFinanceable();
  return data({ ...body, installment: offerInstalments(customer, orderOf(found), bank.now(), true) });
};

const prepare: Service = (call, bank, customer) => {
  const { senderCurrentAccount, transaction, installment } = call.json<Body>();
  const found = read(customer, { senderCurrentAccount, transaction });
  const [chosen] = installment?.repaymentPlans?.repaymentPlan ?? [];
  // The plan comes from `chosenPlan`, worked out for the customer's stored movements, and not
  // straight from the request. It is undefined if `read` found nothing, so the next check covers
  // both cases.
  const plan = found && chosenPlan(customer, orderOf(found), bank.now(), chosen);
  if (!plan) return notFinanceable();
  const signs = { a: found.account.iban, b: String(plan.monthly) };
  const correlationId = financing.prepare(bank, customer, { ...found, plan }, signs);
  return data({ senderCurrentAccount, transaction, installment, correlationId });
};

function finance(customer: Customer, at: number, { account, movements, plan }: Financed): BankAnswer {
  const line = lineBehind(customer.lines, account);
  // Another request may have financed one of these movements after this one was prepared.
  if (!line || movements.some(({ instalments }) => !instalments)) return notFinanceable();
  const { cents } = orderOf({ account, movements });
  // Check again: the customer may have used the credit line since the request was prepared.
  if (availableOnLine(line) < cents) return notFinanceable();
  const shop = movements.map(({ title, reason, text }) => title || reason || text).join(', ');
  // From here on nothing can be refused. `read` accepts only movements with this flag set, so
  // clearing it keeps a payment from being financed twice.
  for (const movement of movements) movement.instalments = false;
  line.uses.push({ at, shop, cents, description: 'Rateale', plan });
  post(account, { at, cents, cause: '34', provenance: '0817', text: `TOLVENA ${shop}` });
  return data(OK);
}

const execute: Service = (call: Call, bank, customer) =>
  financing.execute(call, bank, customer, (financed) => finance(customer, bank.now(), financed));

/**
 * Gives undefined for a use without a plan, which the caller turns into an empty list and so
 * drops. Amounts stay in cents, and the rates become hundredths: a `tan` of 9.5 is sent as 950.
 */
const planRecord = (use: CardUse) => {
  const { at, shop, cents, plan } = use;
  return (
    plan && {
      description: shop,
      executionDate: at,
      fundedAmount: cents,
      installmentsNumber: plan.months,
      installmentAmount: plan.monthly,
      firstInstallmentDate: firstDueDate(use),
      tan: Math.round(plan.tan * 100),
      taeg: Math.round(plan.taeg * 100),
      amount: plan.total,
    }
  );
};

export const instalments: Module = {
  services: {
    /** Lists the instalment plans of a credit line. Without any plan, the answer has no `installment` field. */
    [`GET ${BASE}/installments/*`]: ({ rest: [number] }, _bank, { lines }) => {
      const line = lines.find(({ dossierNumber }) => dossierNumber === number);
      if (!line) return error('TOL002', 'Linea di credito non trovata');
      const plans = runningPlans(line).flatMap((use) => planRecord(use) ?? []);
      return data(plans.length > 0 ? { installment: plans } : {});
    },

    [`POST ${BASE}/accountedInstallments`]: offer,
    [`POST ${BASE}/unaccountedInstallments`]: offer,
    [`POST ${BASE}/accounted`]: prepare,
    [`POST ${BASE}/unaccounted`]: prepare,
    [`POST ${BASE}/accounted/execute`]: execute,
    [`POST ${BASE}/unaccounted/execute`]: execute,
  },
};
