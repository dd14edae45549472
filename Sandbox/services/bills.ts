import type { PraticaSmall } from '../../App/Models/customer';
import type { TransferStatus } from '../../App/Models/payments';
import { getDateYYYYMMDD } from '../../App/Utils/dates';
import { data, done, error, json, OK, refused } from '../answers';
import type { Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { digitsOf } from '../identifiers';
import { operation } from '../operations';
import { changeOrder, executionDay, findOrder, isAffordable, isRevocable, placeOrder, revokeOrder } from '../orders';
import type { NewOrder } from '../orders';
import { chosenPlan, offerInstalments } from '../orders/offers';
import type { PlanRecord } from '../orders/offers';
import type { Order, OrderKind, OrderState } from '../orders/order';
import { makePdf } from '../pdf';
import { dossierList } from '../records';
import { accountRecord, euros } from '../transferRecords';

/**
 * Postal slips and MAV/RAV bills. Both are listed, paid, changed and revoked in the same way, under different names.
 */

const BILLS = '/digitalbank/paymentSlip/rest/postalPayment/V1';

const CARD_PRODUCT = 'VESK';

interface Bill {
  senderCurrentAccount?: { iban?: string };
  senderIdCard?: { idCard?: string; debitProduct?: string };
  amount?: number | string;
  reason?: string;
  /** The payment's date: milliseconds, or a date as text. */
  executionDate?: number | string;
  recipient?: { lastName?: string };
  refundType?: string;
  [field: string]: unknown;
}

interface Body {
  postalSlip?: Bill;
  mav?: Bill;
  identificationKey?: string;
  installment?: {
    repaymentPlan?: PlanRecord;
    repaymentPlans?: { repaymentPlan?: PlanRecord[] };
  };
}

const notFound = () => error('006GT0001', 'Pagamento non trovato');
const noProduct = () => error('006GT0002', 'Prodotto non utilizzabile');
const notEnough = () => error('006GT0003', 'Saldo insufficiente');
const noPlan = () => error('006GT0004', 'Piano non disponibile');
const tooLate = () => error('006GT0005', 'Termine scaduto');

/** What the customer pays the post office for a slip, in cents. For a MAV, the company that issued it pays the fee. */
const SLIP_FEE = 150;

type Kind = 'slip' | 'mav';

const centsOf = ({ amount }: Bill) => Math.round(Number(amount ?? 0) * 100);

function readOrder(customer: Customer, kind: Kind, bill: Bill): NewOrder | undefined {
  const iban = decipher(bill.senderCurrentAccount?.iban ?? '');
  const account = customer.accounts.find((one) => one.iban === iban);
  const card = customer.lines.find(({ dossierNumber }) => dossierNumber === bill.senderIdCard?.idCard);
  const payer = (account ?? card)?.dossierNumber;
  const cents = centsOf(bill);
  if (!payer || cents <= 0) return undefined;
  const { senderCurrentAccount: _, senderIdCard: __, amount: ___, ...details } = bill;
  return {
    kind,
    cents,
    fees: kind === 'slip' ? SLIP_FEE : 0,
    payer,
    payee: { lastName: bill.recipient?.lastName },
    reason: bill.reason,
    day: bill.executionDate ? new Date(bill.executionDate).getTime() : undefined,
    details,
  };
}

function payerOf(customer: Customer, payer: string) {
  const account = customer.accounts.find(({ dossierNumber }) => dossierNumber === payer);
  if (!account) {
    return { senderIdCard: { idCard: payer, debitProduct: CARD_PRODUCT, dossierNumber_enc: encipher(payer) } };
  }
  return { senderCurrentAccount: { ...accountRecord(account.iban), iban_enc: encipher(account.iban) } };
}

const states: Record<OrderState, TransferStatus> = {
  draft: 'BOOKED',
  booked: 'BOOKED',
  running: 'RUNNING',
  executed: 'EXECUTED',
  refused: 'REFUSED',
  revoked: 'DELETED',
};

const summary = (customer: Customer, order: Order) => ({
  identificationKey: order.key,
  applicativeChannel: '20',
  insertDate: order.placed,
  amount: euros(order.cents),
  // An order that was revoked after the customer was charged is shown as a reversal.
  operationPaymentStatus: order.state === 'revoked' && order.charged ? 'REVERSAL' : states[order.state],
  ...payerOf(customer, order.payer),
});

const receiptOf = ({ key, charged }: Order) =>
  charged && {
    postalOffice: '412',
    postalSectionNumber: '7',
    acceptanceDate: getDateYYYYMMDD(charged),
    progressive: digitsOf(`receipt ${key}`, 3),
  };

const detail = (customer: Customer, order: Order) => ({
  ...order.details,
  ...summary(customer, order),
  dossierNumber: order.payer,
  reason: order.reason ?? '',
  executionDate: order.day,
  fees: euros(order.fees),
  channel: 'App',
  postalReceipt: receiptOf(order),
  postalSlip: { refundType: order.details?.refundType ?? null },
});

/**
 * The payment with the fields that the bank adds. Its date always has the same hour, so preparing the payment again on
 * the same day gives the same answer.
 */
const prepared = (customer: Customer, order: NewOrder, now: number) => ({
  ...order.details,
  amount: euros(order.cents),
  fees: euros(order.fees ?? 0),
  executionDate: new Date(executionDay(order, now)).setHours(6, 0, 0, 0),
  ...payerOf(customer, order.payer),
});

const find = (customer: Customer, kind: OrderKind, key?: string) => {
  const order = findOrder(customer, key);
  return order?.kind === kind ? order : undefined;
};

interface Flow {
  kind: Kind;
  name: string;
  path: string;
  record: 'postalSlip' | 'mav';
  list: string;
  signedValue: (bill: Bill) => unknown;
  wrongPassword: string;
}

function servicesOf({ kind, name, path, record, list, signedValue, wrongPassword }: Flow): Record<string, Service> {
  const base = BILLS + path;
  const isSame = (call: Call, { cents, plan }: NewOrder) => {
    const { [record]: bill = {}, installment } = call.json<Body>();
    return centsOf(bill) === cents && !installment === !plan;
  };
  const paying = operation<NewOrder>(name, { isSame, wrongPassword: [wrongPassword, 'Password errata'] });
  const ending = operation<Order>(`Elimina ${name}`, { wrongPassword: ['006FAF9014', 'Password errata'] });

  const place: Service = (call, bank, customer) =>
    paying.execute(call, bank, customer, (order) => {
      const { refundType } = call.json<Body>()[record] ?? {};
      const whole = { ...order, details: { ...order.details, refundType } };
      return placeOrder(bank, customer, whole) ? data(OK) : notEnough();
    });

  return {
    [`GET ${base}`]: (_call, _bank, customer) =>
      data({ [list]: customer.orders.filter((order) => order.kind === kind).map((order) => summary(customer, order)) }),

    [`GET ${base}/*`]: ({ rest: [key] }, _bank, customer) => {
      const order = find(customer, kind, key);
      return order ? data({ [record]: detail(customer, order) }) : notFound();
    },

    [`GET ${base}/prints`]: ({ query }, _bank, customer) => {
      const order = find(customer, kind, query.get('identificationKey') ?? '');
      if (!order) return notFound();
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf(`Ricevuta n. ${order.key}`),
      };
    },

    /**
     * Returns the payment with its fee and date, and says whether the account's credit line can pay it in instalments.
     */
    [`POST ${base}/${kind === 'slip' ? 'postalPayments' : 'payments'}`]: (call, bank, customer) => {
      const order = readOrder(customer, kind, call.json<Body>()[record] ?? {});
      if (!order) return noProduct();
      const now = bank.now();
      return data({ [record]: prepared(customer, order, now), installment: offerInstalments(customer, order, now) });
    },

    [`POST ${base}`]: (call, bank, customer) => {
      const body = call.json<Body>();
      const bill = body[record] ?? {};
      const order = readOrder(customer, kind, bill);
      if (!order) return noProduct();
      const now = bank.now();
      const [chosen] = body.installment?.repaymentPlans?.repaymentPlan ?? [];
      order.plan = chosenPlan(customer, order, now, chosen);
      if (chosen && !order.plan) return noPlan();
      if (!isAffordable(customer, order, now)) return notEnough();
      return data({
        ...OK,
        correlationId: paying.prepare(bank, customer, order, { a: String(signedValue(bill)), b: String(order.cents) }),
        [record]: prepared(customer, order, now),
        ...(chosen && { installment: body.installment }),
      });
    },

    [`POST ${base}/${kind === 'slip' ? 'execute' : '*'}`]: place,

    [`PUT ${base}/*`]: (call, bank, customer) =>
      paying.execute(call, bank, customer, (order) => {
        const booked = find(customer, kind, call.rest[0]);
        if (!booked) return notFound();
        return changeOrder(bank, customer, booked, order) ? data(OK) : tooLate();
      }),

    [`POST ${base}/deletes`]: (call, bank, customer) => {
      const order = find(customer, kind, call.json<Body>().identificationKey);
      if (!order) return notFound();
      if (!isRevocable(order, bank.now())) return tooLate();
      return data({ ...OK, correlationId: ending.prepare(bank, customer, order, { a: order.key }) });
    },

    [`DELETE ${base}/*`]: (call, bank, customer) =>
      ending.execute(call, bank, customer, (order) => {
        if (order.key !== call.rest[0]) return notFound();
        return revokeOrder(bank, customer, order) ? data(OK) : tooLate();
      }),
  };
}

/** Checks the amount that the customer wants to repay: at least the monthly instalment, at most the whole debt. */
const checkInstalment: Service = (call, bank, customer) => {
  const { praticaSelezionata, importo = 0 } = call.json<{ praticaSelezionata?: PraticaSmall; importo?: number }>();
  const dossier = dossierList(customer, bank.now()).find(
    ({ idPratica }) => idPratica === praticaSelezionata?.idPratica,
  );
  if (!dossier) return refused('Pratica non trovata');
  const [minimum, maximum] = [dossier.importoMensilitaReale ?? 0, dossier.importoTotaleDovuto ?? 0];
  if (importo >= minimum && importo <= maximum) return done({});
  const objReturn = [{ valoreMinimo: minimum, valoreMassimo: maximum }];
  return json({ objReturn, returnCodeList: ['12'], returnDescList: ['Importo non ammesso'] });
};

export const bills: Module = {
  services: {
    'POST /clienti/pmc/appjson/PrePagamentoRataServlet': checkInstalment,
    ...servicesOf({
      kind: 'mav',
      name: 'MAV/RAV',
      path: '/mavs',
      record: 'mav',
      list: 'mavSummary',
      signedValue: ({ paymentIdentification }) => paymentIdentification,
      wrongPassword: '003FAF9014',
    }),
    ...servicesOf({
      kind: 'slip',
      name: 'Bollettino',
      path: '',
      record: 'postalSlip',
      list: 'postalSlipSummary',
      // Only pre-printed slips have a codeline. Their type can be "123", too, like that of blank slips.
      signedValue: ({ codeline, postalCurrentAccount }) => codeline || postalCurrentAccount,
      wrongPassword: '006FAF9014',
    }),
  },
};
