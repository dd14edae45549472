import type { RecipientSender } from '../../App/Models/payments';
import { startOfDay } from '../../App/Utils/dates';
import { getInfoIbanSepa, isIban } from '../../App/Utils/validation';
import { data, error, OK } from '../answers';
import type { BankAnswer, Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { changeOrder, executionDay, findProblem, findOrder, isAffordable, placeOrder } from '../orders';
import type { NewOrder } from '../orders';
import { feeFor } from '../orders/fees';
import { chosenPlan, offerInstalments } from '../orders/offers';
import type { PlanRecord } from '../orders/offers';
import type { RecurringPlan } from '../orders/order';
import { digitsOf } from '../identifiers';
import { accountRecord, euros, periodicities, senderOf } from '../transferRecords';

export const TRANSFERS = '/digitalbank/transferPayment/rest/transferPayment/V1';

interface Init {
  senderCurrentAccount?: { iban?: string };
  recipientCurrentAccount?: { iban?: string; bic?: string };
  recipient?: RecipientSender;
  /** The transfer's amount in euros. */
  amount?: number | string;
  reason?: string;
  executionDate?: number;
  urgencyFlag?: string;
  identificationKey?: string;
}

/** A transfer for which somebody claims a tax relief, for example for renovating a house. */
interface ReliefInit extends Init {
  beneficiaryType?: string;
  beneficiaryFiscalCode?: string[];
  beneficiaryName?: string;
  administratorFiscalCode?: string;
  lawTypeFlag?: string;
}

interface PlanInit {
  periodicity: string;
  fixedChargeCurrencyDate: string;
  firstPaymentDate: number;
  lastPaymentDate?: number | null;
}

interface Body {
  internalTransferInit?: Init;
  wireTransferInit?: Init;
  taxReliefWireTransferInit?: ReliefInit;
  wireTransferExtraSepa?: Init;
  recurringPlan?: PlanInit;
  identificationKey?: string;
  installment?: { repaymentPlans?: { repaymentPlan?: PlanRecord[] } };
}

type Kind = 'internal' | 'transfer' | 'instant' | 'taxRelief' | 'foreign';

export const noAccount = () => error('TRF001', 'Conto non utilizzabile');
export const notFound = () => error('TRF002', 'Pagamento non trovato');
export const tooLate = () => error('TRF003', 'Termine scaduto');
const notEnough = () => error('F001', 'Not enough money');
const wrongDay = () => error('014VE0378', 'Data non corretta');
const wrongPayee = () => error('021VEV0001', 'Conto del beneficiario non corretto');

const faults = { amount: () => error('TRF005', 'Importo non consentito'), payee: wrongPayee, day: wrongDay };

function faultAnswer(order: NewOrder, now: number): BankAnswer | undefined {
  const fault = findProblem(order, now);
  return fault && faults[fault]();
}

const planOf = (plan: PlanInit): RecurringPlan => ({
  months: periodicities[plan.periodicity] ?? 1,
  day: Number(plan.fixedChargeCurrencyDate),
  first: plan.firstPaymentDate,
  // Payments that are due on the plan's last day are still made.
  last: plan.lastPaymentDate ? new Date(plan.lastPaymentDate).setHours(23) : undefined,
});

/** The fee for a transfer to a country outside the SEPA area, in cents. It doesn't depend on the amount. */
const FOREIGN_FEE = 125;

const feesOf = (kind: Kind, cents: number, urgent: boolean): number => {
  if (kind === 'internal') return 0;
  if (kind === 'foreign') return FOREIGN_FEE;
  if (kind === 'instant') return feeFor('COMMISSIONE_BONIFICO_ISTANTANEO', cents);
  return feeFor(urgent ? 'BONIFICO_OUT_SEPA_PRIORITARI' : 'BONIFICO_OUT_SEPA', cents);
};

const ibanOf = (account?: { iban?: string }) => decipher(account?.iban ?? '').trim();

/** An account can't pay if the customer has only requested it, or if it is closed. */
const PAYING_POSITIONS = ['OK', 'INA'];

const initOf = ({
  internalTransferInit,
  wireTransferInit,
  taxReliefWireTransferInit,
  wireTransferExtraSepa,
}: Body): Init => internalTransferInit ?? wireTransferInit ?? taxReliefWireTransferInit ?? wireTransferExtraSepa ?? {};

/** The extra fields of tax relief transfers and of transfers outside the SEPA area. */
function detailsOf({ taxReliefWireTransferInit: relief, wireTransferExtraSepa: foreign }: Body): NewOrder['details'] {
  if (foreign) return { bic: foreign.recipientCurrentAccount?.bic ?? '' };
  if (!relief) return undefined;
  const { beneficiaryType, beneficiaryFiscalCode, beneficiaryName, administratorFiscalCode, lawTypeFlag } = relief;
  const claim = { beneficiaryType, beneficiaryFiscalCode, beneficiaryName, administratorFiscalCode, lawTypeFlag };
  return { ...claim, recipient: relief.recipient };
}

function readOrder(customer: Customer, kind: Kind, body: Body): NewOrder | undefined {
  const { recipient = {}, ...init } = initOf(body);
  const from = ibanOf(init.senderCurrentAccount);
  const iban = ibanOf(init.recipientCurrentAccount);
  const account = customer.accounts.find((one) => one.iban === from && PAYING_POSITIONS.includes(one.position));
  const isOwn = customer.accounts.some((one) => one.iban === iban);
  const cents = Math.round(Number(init.amount) * 100);
  if (!account || !iban || iban === from || (kind === 'internal' && !isOwn) || !(cents > 0)) return undefined;
  const urgent = init.urgencyFlag === '1';
  const { name, lastName, email } = kind === 'internal' ? senderOf(customer) : recipient;
  return {
    kind,
    cents,
    urgent,
    fees: feesOf(kind, cents, urgent),
    payer: account.dossierNumber,
    payee: { name: name ?? '', lastName: lastName ?? '', email: email ?? '', iban },
    reason: init.reason,
    day: kind === 'instant' || urgent ? undefined : init.executionDate,
    recurring: body.recurringPlan && planOf(body.recurringPlan),
    details: detailsOf(body),
  };
}

/** The transfer with the bank's own data, such as the fee. The app shows this record, then sends it back. */
function checkRecord(customer: Customer, order: NewOrder, now: number, identificationKey: string) {
  const { kind, cents, fees = 0, reason = '', urgent, payer, payee, details } = order;
  const account = customer.accounts.find(({ dossierNumber }) => dossierNumber === payer);
  const isForeign = kind === 'foreign';
  const day = executionDay(order, now);
  return {
    amount: euros(cents),
    fees: euros(fees),
    currency: 'EUR',
    executionDate: isForeign ? undefined : day,
    identificationKey,
    reason,
    reference: '',
    urgencyFlag: urgent ? '1' : '0',
    sender: senderOf(customer),
    senderCurrentAccount: accountRecord(account?.iban),
    recipient: { name: payee.name, lastName: payee.lastName, email: payee.email },
    recipientCurrentAccount: isForeign ? { iban: payee.iban, ...details } : accountRecord(payee.iban),
    ...(isForeign ? { insertDate: day, expenseType: { commissionID: 'String', commissionDescr: 'sha' } } : details),
  };
}

/** The code of a bank that accepts no instant transfers. */
const BANK_WITHOUT_INSTANT = '05888';
const MAX_INSTANT_CENTS = 1_500_000;

export const acceptsInstantTransfers = (iban: string): boolean =>
  getInfoIbanSepa(iban).abiCode !== BANK_WITHOUT_INSTANT;

/**
 * Customers can send an instant transfer only to an account for which they have ordered a normal one before. A refused
 * transfer doesn't count.
 */
const hasReceivedTransfer = ({ orders }: Customer, iban?: string) =>
  orders.some(({ kind, payee, state }) => kind === 'transfer' && payee.iban === iban && state !== 'refused');

const ITALIAN = /^(IT|SM)\d{2}/;
const SEPA = /^(IT|SM|AT|BE|CH|DE|ES|FR|IE|NL|PT)\d{2}/;

/** Returns an error if the transfer breaks one of the bank's rules. Doesn't check the balance. */
function refusalOf(customer: Customer, order: NewOrder, now: number): BankAnswer | undefined {
  const { kind, cents, urgent, payee, day = now } = order;
  const fault = faultAnswer(order, now);
  if (fault) return fault;
  // Refuse a past day: the bank would execute the transfer on another day than the customer has chosen.
  if (day < startOfDay(now).getTime()) return wrongDay();
  if (kind === 'taxRelief' && !ITALIAN.test(payee.iban ?? ''))
    return error('0400', 'IBAN does not start with IT or SM');
  if (kind === 'foreign' && SEPA.test(payee.iban ?? '')) return error('BF003', 'Not ExtraSEPA Iban');
  const canBeInstant =
    cents <= MAX_INSTANT_CENTS &&
    acceptsInstantTransfers(payee.iban ?? '') &&
    hasReceivedTransfer(customer, payee.iban);
  if (kind === 'instant' && !canBeInstant) {
    return error('029FAFA9999', 'Bonifico istantaneo non disponibile');
  }
  const isMorning = new Date(now).getHours() < 12 && executionDay({ kind }, now) === now;
  return urgent && !isMorning ? wrongDay() : undefined;
}

const keyFor = (customer: Customer) => digitsOf(`check ${customer.username} ${customer.orders.length}`, 12);

interface Flow {
  kind: Kind;
  name: string;
  path: string;
  execute: string;
  check: string;
}

const MAX_INSTANT_PER_DAY = 2;

/**
 * Compares the transfer that the app sends back with the signed one: recipient and amount must be the same, and both or
 * none must have an instalment plan. A request without a transfer also counts as the same.
 */
function isSame(call: Call, { payee, cents, plan }: NewOrder, check: string): boolean {
  const { [check]: sent, installment } = call.json<Record<string, Init | undefined>>();
  return (
    !sent ||
    (ibanOf(sent.recipientCurrentAccount) === payee.iban &&
      Math.round(Number(sent.amount) * 100) === cents &&
      !installment === !plan)
  );
}

function servicesOf({ kind, name, path, execute, check }: Flow): Record<string, Service> {
  const ordering = operation<NewOrder>(name, { isSame: (call, order) => isSame(call, order, check) });

  const prepare: Service = (call, bank, customer) => {
    const body = call.json<Body>();
    const order = readOrder(customer, kind, body);
    if (!order) return noAccount();
    const now = bank.now();
    const [chosen] = body.installment?.repaymentPlans?.repaymentPlan ?? [];
    order.plan = chosenPlan(customer, order, now, chosen);
    if (chosen && !order.plan) return error('TRF004', 'Piano non disponibile');
    const refusal = refusalOf(customer, order, now) ?? (isAffordable(customer, order, now) ? undefined : notEnough());
    if (refusal) return refusal;
    const signs = { a: order.payee.iban?.toUpperCase() ?? '', b: String(order.cents) };
    const given = body.identificationKey ?? body.wireTransferInit?.identificationKey;
    const key = given ?? keyFor(customer);
    return data({
      ...OK,
      correlationId: ordering.prepare(bank, customer, order, signs),
      [check]: checkRecord(customer, order, now, key),
      ...(body.recurringPlan && { recurringPlan: { ...body.recurringPlan, dispositionId: key } }),
    });
  };

  const place: Service = (call, bank, customer) =>
    ordering.execute(call, bank, customer, (order) => {
      const today = startOfDay(bank.now()).getTime();
      const sent = customer.orders.filter((one) => one.kind === 'instant' && one.placed >= today).length;
      if (kind === 'instant' && sent >= MAX_INSTANT_PER_DAY) return error('030FA0003', 'Limite giornaliero raggiunto');
      // Check the day again: midnight may have passed since the customer prepared the transfer.
      return faultAnswer(order, bank.now()) ?? (placeOrder(bank, customer, order) ? data(OK) : notEnough());
    });

  const change: Service = (call, bank, customer) =>
    ordering.execute(call, bank, customer, (order) => {
      const booked = findOrder(customer, call.rest[0]);
      if (!booked) return notFound();
      return changeOrder(bank, customer, booked, order) ? data(OK) : tooLate();
    });

  return {
    [`POST ${TRANSFERS}/${path}`]: prepare,
    [`POST ${TRANSFERS}/${execute}`]: place,
    [`PUT ${TRANSFERS}/${path}/*`]: change,
  };
}

const flows: Flow[] = [
  {
    kind: 'internal',
    name: 'Giroconto',
    path: 'internals',
    execute: 'internals/execute',
    check: 'internalTransferCheck',
  },
  {
    kind: 'internal',
    name: 'Giroconto ricorrente',
    path: 'recurringInternals',
    execute: 'recurringInternals/execution',
    check: 'internalCheck',
  },
  { kind: 'transfer', name: 'Bonifico', path: 'wires', execute: 'wires/execute', check: 'wireTransferCheck' },
  {
    kind: 'transfer',
    name: 'Bonifico ricorrente',
    path: 'recurringWires',
    execute: 'recurringWires/execution',
    check: 'wireTransferCheck',
  },
  {
    kind: 'taxRelief',
    name: 'Bonifico per agevolazioni fiscali',
    path: 'taxReliefWires',
    execute: 'taxReliefWires/execute',
    check: 'taxReliefWireTransferCheck',
  },
  {
    kind: 'foreign',
    name: 'Bonifico extra SEPA',
    path: 'extraSepaWires',
    execute: 'extraSepaWires/identificativo',
    check: 'wireTransferExtraSepa',
  },
  {
    kind: 'instant',
    // Must be the name of normal transfers, so that a booked one can be changed into an instant one.
    name: 'Bonifico',
    path: 'instantWire',
    execute: 'instantWire/execute',
    check: 'wireTransferCheck',
  },
];

export const transferOrders: Module = {
  services: {
    ...Object.assign({}, ...flows.map(servicesOf)),

    /**
     * Returns the transfer with its fee and date, and says whether the account's credit line can pay it in instalments.
     */
    [`POST ${TRANSFERS}/preparedWires`]: (call, bank, customer) => {
      const order = readOrder(customer, 'transfer', call.json<Body>());
      if (!order) return noAccount();
      if (!isIban(order.payee.iban ?? '')) return wrongPayee();
      const now = bank.now();
      return data({
        wireTransferCheck: checkRecord(customer, order, now, keyFor(customer)),
        installment: offerInstalments(customer, order, now),
      });
    },
  },
};
