import type { F2324Status, TaxPaymentPayerExtended, TaxPaymentType } from '../../App/Models/payments';
import { saveContact } from '../addressBooks';
import { data, error, OK } from '../answers';
import type { Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { operation } from '../operations';
import { changeOrder, executionDay, findOrder, isAffordable, isRevocable, placeOrder, revokeOrder } from '../orders';
import type { NewOrder } from '../orders';
import type { Order, OrderState } from '../orders/order';
import { makePdf } from '../pdf';
import { birthOf } from '../territory';
import { accountRecord, euros } from '../transferRecords';

const TAXES = '/digitalbank/TaxPaymentMng/rest';

type Payer = Partial<TaxPaymentPayerExtended>;

interface TaxForm {
  payer?: Payer | Payer[];
  senderCurrentAccount?: { iban?: string };
  /** The amount to pay, in euros. */
  totalAmount?: string | number | null;
  executionDate?: number;
  flagSaveAddressBook?: boolean;
  identificationDraftKeyC?: string;
  [field: string]: unknown;
}

interface Body {
  tax?: TaxForm;
  taxDraft?: TaxForm;
}

const states: Record<OrderState, F2324Status> = {
  draft: 'SUSPENDED',
  booked: 'RUNNING',
  running: 'RUNNING',
  executed: 'EXECUTED',
  refused: 'REFUSED',
  revoked: 'DELETED',
};

const CHANNEL = 'App';

const formOf = (order: Pick<Order, 'details'>) => (order.details ?? {}) as TaxForm & { category?: TaxPaymentType };

const firstPayer = ({ payer }: TaxForm): Payer => (Array.isArray(payer) ? payer[0] : payer) ?? {};

const payerAccount = ({ accounts }: Customer, payer: string) => {
  const { iban, ...parts } = accountRecord(accounts.find(({ dossierNumber }) => dossierNumber === payer)?.iban);
  return { ...parts, iban };
};

const taxRecord = (customer: Customer, order: Order) => ({
  ...formOf(order),
  identificationKeyC: order.key,
  identificationKeyC_enc: encipher(order.key),
  applicativeChannel: CHANNEL,
  operationPaymentStatus: states[order.state],
  totalAmount: euros(order.cents),
  insertDate: order.placed,
  executionDate: order.day,
  senderCurrentAccount: payerAccount(customer, order.payer),
});

const taxesOf = ({ orders }: Customer) => orders.filter(({ kind }) => kind === 'tax');

const findTax = (customer: Customer, key: string | null | undefined) => {
  const order = findOrder(customer, decipher(key ?? ''));
  return order?.kind === 'tax' ? order : undefined;
};

const notFound = () => error('005GT0001', 'Pagamento non trovato');
const noAccount = () => error('005GT0002', 'Conto non utilizzabile');
const notEnough = () => error('005GT0003', 'Saldo insufficiente');
const tooLate = () => error('007GT0001', 'Termine scaduto');

function readOrder(customer: Customer, form: TaxForm, category: TaxPaymentType): NewOrder | undefined {
  const iban = decipher(form.senderCurrentAccount?.iban ?? '');
  const account = customer.accounts.find((one) => one.iban === iban);
  if (!account) return undefined;
  // Leave out what the order stores in fields of its own.
  const { senderCurrentAccount: _, totalAmount, executionDate: day, identificationDraftKeyC: __, ...details } = form;
  return {
    kind: 'tax',
    cents: Math.round(Number(totalAmount ?? 0) * 100),
    payer: account.dossierNumber,
    payee: { lastName: 'Agenzia delle Entrate' },
    day,
    details: { ...details, category },
  };
}

function savePayer({ addressBooks }: Customer, form: TaxForm): void {
  const { fiscalCode, name, lastName, address } = firstPayer(form);
  if (!form.flagSaveAddressBook || !fiscalCode) return;
  saveContact(addressBooks, 'taxPayments', {
    fiscalcode: fiscalCode,
    contact: { alias: lastName ?? '', name: name ?? '', lastName: lastName ?? '' },
    areaCode: address?.province ?? '',
    cityCode: address?.city ?? '',
    boundedFiscalCode: form.boundedFiscalCode ?? '',
    identificationCode: form.identificationCode ?? '',
  });
}

interface Flow {
  category: TaxPaymentType;
  name: string;
  path: string;
  wrongPassword: string;
}

function servicesOf({ category, name, path, wrongPassword }: Flow): Record<string, Service> {
  const base = `${TAXES}/${path}/V1/${path}s`;
  const isSame = (call: Call, { cents }: NewOrder) =>
    Math.round(Number(call.json<Body>().tax?.totalAmount ?? 0) * 100) === cents;
  const paying = operation<NewOrder>(name, { isSame, wrongPassword: [wrongPassword, 'Password errata'] });
  return {
    [`POST ${base}`]: (call, bank, customer) => {
      const form = call.json<Body>().tax ?? {};
      const order = readOrder(customer, form, category);
      if (!order) return noAccount();
      const now = bank.now();
      if (order.cents <= 0 || !isAffordable(customer, order, now)) return notEnough();
      const signs = { a: firstPayer(form).fiscalCode ?? '', b: String(order.cents) };
      const draft = findTax(customer, form.identificationDraftKeyC);
      return data({
        ...OK,
        correlationId: paying.prepare(bank, customer, order, signs),
        tax: {
          ...order.details,
          totalAmount: euros(order.cents),
          // Always the same hour: preparing the payment again on the same day gives the same date.
          executionDate: new Date(executionDay(order, now)).setHours(10, 0, 0, 0),
          senderCurrentAccount: payerAccount(customer, order.payer),
          ...(draft && { identificationDraftKeyC_enc: encipher(draft.key) }),
        },
      });
    },

    /** Pays a form. The address ends with `execute` for a new form, or with the key of a saved draft. */
    [`POST ${base}/*`]: (call, bank, customer) =>
      paying.execute(call, bank, customer, (order) => {
        const [place] = call.rest;
        const draft = place === 'execute' ? undefined : findTax(customer, place);
        if (place !== 'execute' && draft?.state !== 'draft') return notFound();
        const isPaid = draft ? changeOrder(bank, customer, draft, order) : placeOrder(bank, customer, order);
        if (!isPaid) return notEnough();
        savePayer(customer, formOf(order));
        return data(OK);
      }),

    [`POST ${TAXES}/${path}/V1/drafts`]: (call, bank, customer) => {
      const form = call.json<Body>().taxDraft ?? {};
      const given = readOrder(customer, form, category);
      if (!given) return noAccount();
      const order = { ...given, isDraft: true };
      const draft = findTax(customer, form.identificationDraftKeyC);
      if (form.identificationDraftKeyC && draft?.state !== 'draft') return notFound();
      if (draft) changeOrder(bank, customer, draft, order);
      else placeOrder(bank, customer, order);
      savePayer(customer, form);
      return data(OK);
    },
  };
}

const revocation = operation<Order>('Revoca F23/F24', { wrongPassword: ['007FAF9014', 'Password errata'] });

function savedFormServices(path: string): Record<string, Service> {
  const base = `${TAXES}/${path}/V1`;
  return {
    [`GET ${base}/${path}s`]: ({ query }, _bank, customer) => {
      const order = findTax(customer, query.get('identificationKeyC'));
      return order ? data({ tax: taxRecord(customer, order) }) : notFound();
    },

    [`GET ${base}/prints`]: ({ query }, _bank, customer) => {
      const order = findTax(customer, query.get('identificationKeyC'));
      if (!order) return notFound();
      const title = query.get('operationPaymentStatusType') ? 'Quietanza' : 'Ricevuta';
      const headers = { 'content-type': 'application/pdf' };
      return { status: 200, headers, body: makePdf(`${title} n. ${order.key}`) };
    },

    [`DELETE ${base}/drafts`]: ({ query }, bank, customer) => {
      const order = findTax(customer, query.get('identificationDraftKeyC'));
      if (order?.state !== 'draft') return notFound();
      revokeOrder(bank, customer, order);
      return data(OK);
    },

    [`POST ${base}/deletes`]: (call, bank, customer) => {
      const order = findTax(customer, call.json<{ identificationKeyC?: string }>().identificationKeyC);
      if (!order) return notFound();
      if (!isRevocable(order, bank.now())) return tooLate();
      const signs = { a: firstPayer(formOf(order)).fiscalCode ?? '', b: String(order.cents) };
      return data({
        ...OK,
        correlationId: revocation.prepare(bank, customer, order, signs),
        identificationKeyC_enc: encipher(order.key),
        applicativeChannel: CHANNEL,
      });
    },

    [`DELETE ${base}/deletes`]: (call, bank, customer) =>
      revocation.execute(call, bank, customer, (order) => {
        if (findTax(customer, call.query.get('identificationKeyC')) !== order) return notFound();
        return revokeOrder(bank, customer, order) ? data(OK) : tooLate();
      }),
  };
}

export const taxes: Module = {
  services: {
    /** Returns three lists of payments: [[simplified F24, F24], [F23]]. */
    [`GET ${TAXES}/taxPayment/V1/taxPayments`]: (_call, _bank, customer) => {
      const of = (category: TaxPaymentType) =>
        taxesOf(customer)
          .filter((order) => formOf(order).category === category)
          .map((order) => taxRecord(customer, order));
      return data({ tax: [[of('F_24_SEMPLIFICATO_TAX'), of('F_24_TAX')], of('F_23_TAX')] });
    },

    /** Reads gender, date and place of birth from a fiscal code. */
    [`GET ${TAXES}/taxPayment/V1/personalData/*`]: ({ rest: [code = ''] }, bank) => {
      const { gender, ...birth } = birthOf(code.toUpperCase(), bank.now()) ?? {};
      return gender ? data({ gender, birth }) : error('001GT0202', 'Codice fiscale non valido');
    },

    ...Object.assign({}, ...['f23TaxPayment', 'f24STaxPayment', 'f24TaxPayment'].map(savedFormServices)),
    ...servicesOf({ category: 'F_23_TAX', name: 'F23', path: 'f23TaxPayment', wrongPassword: '013FAF9014' }),
    ...servicesOf({
      category: 'F_24_SEMPLIFICATO_TAX',
      name: 'F24 semplificato',
      path: 'f24STaxPayment',
      wrongPassword: '005FAF9014',
    }),
  },
};
