/*
 * Sells phone credit: the app checks a number, prepares a top-up, then executes it, and can list
 * past ones or print a receipt. The number check hands out a transaction id that the app sends
 * back with the top-up; it is kept in the order's details and must match the path when the order
 * is executed. Preparing turns the request into an order and checks the balance, but only
 * executing places it. Amounts arrive in euros and are kept in cents.
 */
import { createGUID } from '../../App/Utils/identifiers';
import { data, error, OK } from '../answers';
import type { Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { findOrder, isAffordable, placeOrder } from '../orders';
import type { NewOrder } from '../orders';
import type { Order } from '../orders/order';
import { makePdf } from '../pdf';
import { euros } from '../transferRecords';

const TOP_UPS = '/digitalbank/phonecardtopup/rest/phoneCardTopUp/V1';

interface Operator {
  siaCode: string;
  name: string;
  description: string;
}

const operator = (siaCode: string, name: string, description = name): Operator => ({ siaCode, name, description });

const operators = [
  operator('80011', 'TIM'),
  operator('80017', 'VODAFONE'),
  operator('80179', 'WIND TRE'),
  operator('80424', 'POSTE MOBILE'),
  operator('TISMO', 'TISCALI', 'Tiscali Rivedo'),
  operator('09R69', 'COOP VOCE'),
];

/** Operator codes by the first two digits of a phone number. Other numbers match any operator. */
const owners: Record<string, string> = { 32: '80179', 33: '80011', 34: '80017' };

/** Accepts stars in place of digits: phone numbers from the address book come back with some digits hidden. */
const isMobile = (number = ''): boolean => /^3[\d*]{8,9}$/.test(number);

/**
 * In cents, like the order's other amounts; euros() converts it for the app.
 */
const FEES = 50;

/**
 * The only amounts on sale, in whole euros. readOrder refuses others, so a new size needs to be
 * added just here.
 */
const sizes = [5, 10, 15, 20, 30, 50].map((amount) => ({ amount, fees: euros(FEES), currency: 'EUR' }));

interface TopUp {
  identificationKey?: string | null;
  receiverNumber?: { rivedoNumber?: string; rivedoCompany?: Operator };
  transactionId?: string;
  rechargeSize?: { amount?: string; refundType?: string };
  senderCurrentAccount?: { iban?: string };
  senderIdCard?: { idCard?: string };
}

const notEnough = () => error('TOPUP002', 'Saldo insufficiente');

/**
 * Finds a name for the receiver: first from the earlier order that the customer repeats, then from
 * the address book by exact number. An unknown number gives an empty payee, which is no error.
 */
function payeeOf({ orders, addressBooks }: Customer, { identificationKey, receiverNumber }: TopUp) {
  const old = orders.find(({ key }) => key === identificationKey);
  const saved = addressBooks.phoneRivedos?.find(({ rivedoNumber }) => rivedoNumber === receiverNumber?.rivedoNumber);
  return old?.payee ?? saved?.contact ?? {};
}

/**
 * Returns undefined if the payer is unknown, the number isn't a mobile one or the amount isn't on
 * sale. For "10.00" the order gets 1000 cents plus a fee of 50.
 */
function readOrder(customer: Customer, topUp: TopUp): NewOrder | undefined {
  const iban = decipher(topUp.senderCurrentAccount?.iban ?? '');
  const account = customer.accounts.find((one) => one.iban === iban);
  const card = customer.lines.find(({ dossierNumber }) => dossierNumber === topUp.senderIdCard?.idCard);
  // The account wins if the request names both an account and a card. Either way the order stores
  // the dossier number.
  const payer = (account ?? card)?.dossierNumber;
  // "10.00" becomes 10 and matches a size. A missing amount becomes NaN, which equals no size.
  const amount = Number(topUp.rechargeSize?.amount);
  const { receiverNumber, transactionId } = topUp;
  const isValid = isMobile(receiverNumber?.rivedoNumber) && sizes.some((size) => size.amount === amount);
  if (!payer || !isValid) return undefined;
  return {
    kind: 'topUp',
    cents: amount * 100,
    fees: FEES,
    payer,
    payee: payeeOf(customer, topUp),
    details: { receiverNumber, transactionId },
  };
}

/**
 * The fee is added only here for the total: 1000 and 50 cents give a total of 1050. A state other
 * than executed is shown as still processing, and the order's date stands in until there is a
 * charge date.
 */
const topUpRecord = ({ key, placed, charged, cents, fees, payee, state, details }: Order) => ({
  identificationKey: key,
  paymentDate: charged ?? placed,
  amount: euros(cents),
  fees: euros(fees),
  totalAmount: euros(cents + fees),
  name: payee.name ?? '',
  surname: payee.lastName ?? '',
  receiverNumber: details?.receiverNumber,
  operationPaymentStatus: state === 'executed' ? 'EXECUTED' : 'PROCESSING',
});

/**
 * Execution names the top-up by the transaction id in its path, which is compared with the id
 * stored in the prepared order.
 */
const paying = operation<NewOrder>('Ricarica telefonica', {
  isSame: ({ rest: [transactionId] }, { details }) => details?.transactionId === transactionId,
});

export const topUps: Module = {
  services: {
    [`GET ${TOP_UPS}/topups`]: (_call, _bank, { orders }) =>
      data({ topUp: orders.filter(({ kind }) => kind === 'topUp').map(topUpRecord) }),

    [`GET ${TOP_UPS}/rivedoCompanies`]: () => data({ rivedoCompany: operators }),

    [`GET ${TOP_UPS}/recharges/*`]: ({ rest: [number = ''], query }) => {
      // For 3201112223 the prefix 32 gives 80179, so another operator's code is refused. A prefix
      // without an owner, such as 37, passes with any code.
      const owner = owners[number.slice(0, 2)];
      const isMatch = isMobile(number) && (!owner || owner === query.get('siaCode'));
      if (!isMatch) return error('OP_ERR_001', 'Numero errato, o di un altro operatore');
      return data({ transactionId: createGUID(), rechargeSize: sizes });
    },

    [`POST ${TOP_UPS}/topups`]: (call, bank, customer) => {
      const { topUp = {} } = call.json<{ topUp?: TopUp }>();
      const order = readOrder(customer, topUp);
      if (!order) return error('TOPUP001', 'Richiesta non valida');
      // This check reserves no money, so placing the order can still fail for lack of balance.
      if (!isAffordable(customer, order, bank.now())) return notEnough();
      // The signature covers the number and the amount in cents, such as "1000" for ten euros.
      const signs = { a: topUp.receiverNumber?.rivedoNumber ?? '', b: String(order.cents) };
      return data({ ...OK, correlationId: paying.prepare(bank, customer, order, signs), topUp });
    },

    [`POST ${TOP_UPS}/topups/*`]: (call, bank, customer) =>
      paying.execute(call, bank, customer, (order) => {
        // The refund type is read from the executing request and added to a copy of the order.
        // Everything else comes from the prepared order, so the app can't change the amount at
        // this point.
        const { refundType } = call.json<{ topUp?: TopUp }>().topUp?.rechargeSize ?? {};
        const whole = { ...order, details: { ...order.details, refundType } };
        return placeOrder(bank, customer, whole) ? data(OK) : notEnough();
      }),

    [`GET ${TOP_UPS}/prints`]: ({ query }, _bank, customer) => {
      const order = findOrder(customer, query.get('identificationKey') ?? '');
      if (!order) return error('TOPUP003', 'Ricarica non trovata');
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf(`Ricevuta n. ${order.key}`),
      };
    },
  },
};
