import { isIban, isZyneraAccount } from '../../App/Utils/validation';
import { data, error, OK } from '../answers';
import type { Call, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { DEPOSIT_PRICING, interestOn } from '../interest';
import { operation } from '../operations';
import { findProblem, placeOrder, revokeOrder } from '../orders';
import type { NewOrder } from '../orders';
import { makePdf } from '../pdf';
import type { Account } from '../products';
import { referenceOf } from '../savings';
import { senderOf } from '../transferRecords';
import { archiveOf } from './documents';

const BASE = '/digitalbank/DepositAccountMng/rest/depositAccount/V1';

interface Body {
  /** The deposit account's dossier number, encrypted. */
  dossierNumber?: string;
  recurrentPlan?: { amount?: string | number; firstPaymentDate?: number };
  referenceCurrentAccount?: { iban?: string; annexes?: { annexElement?: { fileName?: string }[] } };
}

/** Formats cents as euros with a decimal comma. */
const withComma = (cents: number) => (cents / 100).toFixed(2).replace('.', ',');

const noDeposit = () => error('DEP001', 'Conto deposito non trovato');

const depositOf = ({ accounts }: Customer, key = ''): Account | undefined =>
  accounts.find(({ kind, dossierNumber }) => kind === 'deposit' && dossierNumber === decipher(key));

/** The monthly top-up of a deposit account, which is stored as one of the customer's normal orders. */
const topUpOf = ({ orders }: Customer, { iban }: Account) =>
  orders.find(({ state, payee, details }) => details?.isTopUp && state === 'running' && payee.iban === iban);

function planRecord(customer: Customer, deposit: Account) {
  const order = topUpOf(customer, deposit);
  if (!order) return { recurringState: null, state: null, amount: 0 };
  return { recurringState: 'OP', amount: order.cents / 100, amountDay: order.recurring?.day };
}

const wrongPassword: [string, string] = ['T9011', 'Password errata'];
const topUp = operation<NewOrder>('Versamento ricorrente', { wrongPassword });
const topUpEnd = operation<Account>('Revoca del versamento ricorrente', { wrongPassword });
const link = operation<{ deposit: Account; iban: string }>('Variazione IBAN', { partnerHeaders: 'everybody' });

const [MIN_TOP_UP, MAX_TOP_UP] = [5_000, 150_000];

function readTopUp(customer: Customer, deposit: Account, { recurrentPlan }: Body): NewOrder | undefined {
  const cents = Math.round(Number(recurrentPlan?.amount) * 100);
  const first = recurrentPlan?.firstPaymentDate;
  const payer = customer.accounts.find(({ iban }) => iban === referenceOf(customer, deposit));
  if (!first || !(cents >= MIN_TOP_UP && cents <= MAX_TOP_UP)) return undefined;
  return {
    kind: 'internal',
    cents,
    // The payer is empty if the linked account is at another bank: the sandbox can't charge that account.
    payer: payer?.dossierNumber ?? '',
    payee: { ...senderOf(customer), iban: deposit.iban } as NewOrder['payee'],
    recurring: { months: 1, day: new Date(first).getDate(), first },
    details: { isTopUp: true },
  };
}

const hasUploadedAnnex = (call: Call, deposit: Account, documents: ReturnType<typeof archiveOf>['documents']) => {
  const [annex] = call.json<Body>().referenceCurrentAccount?.annexes?.annexElement ?? [];
  return documents.some(
    ({ name, dossierNumber }) => name === annex?.fileName && dossierNumber === deposit.dossierNumber,
  );
};

export const depositAccounts: Module = {
  services: {
    [`GET ${BASE}/depositAccountDetails/*`]: ({ rest: [key = ''] }, _bank, customer) => {
      const account = depositOf(customer, key);
      if (!account) return noDeposit();
      const { requestedReference } = account;
      return data({
        depositAccountDetails: {
          dossierNumber: account.dossierNumber,
          referenceCurrentAccount: { iban: referenceOf(customer, account) },
          referenceCurrentAccountRequested: requestedReference ? { iban: requestedReference } : null,
          pricing: DEPOSIT_PRICING,
          depositRechargeType: { recurrentPlan: planRecord(customer, account) },
        },
      });
    },

    [`POST ${BASE}/recurrentPlans`]: (call, bank, customer) => {
      const body = call.json<Body>();
      const deposit = depositOf(customer, body.dossierNumber);
      const order = deposit && readTopUp(customer, deposit, body);
      if (!order || findProblem(order, bank.now())) return error('DEP002', 'Versamento non possibile');
      const signs = { a: referenceOf(customer, deposit), b: String(order.cents) };
      return data({ correlationId: topUp.prepare(bank, customer, order, signs), recurrentPlan: body.recurrentPlan });
    },

    [`POST ${BASE}/recurrentPlans/*`]: (call, bank, customer) =>
      topUp.execute(call, bank, customer, (order) => {
        const deposit = depositOf(customer, call.rest[0]);
        // Check the new plan before the old one ends: its first day may be over by now.
        if (findProblem(order, bank.now())) return noDeposit();
        const before = deposit && topUpOf(customer, deposit);
        if (before) revokeOrder(bank, customer, before);
        return placeOrder(bank, customer, order) ? data(OK) : noDeposit();
      }),

    [`POST ${BASE}/deleteRecurrentPlans`]: (call, bank, customer) => {
      const deposit = depositOf(customer, call.json<Body>().dossierNumber);
      const order = deposit && topUpOf(customer, deposit);
      if (!order) return noDeposit();
      const signs = { a: referenceOf(customer, deposit), b: String(order.cents) };
      return data({ correlationId: topUpEnd.prepare(bank, customer, deposit, signs) });
    },

    [`DELETE ${BASE}/recurrentPlans/*`]: (call, bank, customer) =>
      topUpEnd.execute(call, bank, customer, (deposit) => {
        const order = topUpOf(customer, deposit);
        return order && revokeOrder(bank, customer, order) ? data(OK) : noDeposit();
      }),

    [`POST ${BASE}/referenceCurrentAccounts`]: (call, bank, customer) => {
      const { dossierNumber, referenceCurrentAccount } = call.json<Body>();
      const deposit = depositOf(customer, dossierNumber);
      const iban = referenceCurrentAccount?.iban ?? '';
      if (!deposit || !iban) return noDeposit();
      if (!isIban(iban)) return error('DEP003', 'Conto non collegabile');
      // Nobody signs a request for an account at another bank, so the bank creates no operation.
      if (!isZyneraAccount(iban)) return data(OK);
      const isOwnAccount = customer.accounts.some((account) => account.kind === 'current' && account.iban === iban);
      if (!isOwnAccount) return error('DEP003', 'Conto non collegabile');
      return data({ correlationId: link.prepare(bank, customer, { deposit, iban }, { a: iban }) });
    },

    /**
     * Links another current account. An account at this bank is linked at once, with the phone's signature. For an
     * account at another bank, the customer needs an uploaded document, and the link is only requested.
     */
    [`POST ${BASE}/referenceCurrentAccounts/*`]: (call, bank, customer) => {
      const [iban = ''] = call.rest;
      if (isZyneraAccount(iban)) {
        return link.execute(call, bank, customer, ({ deposit, iban: prepared }) => {
          if (prepared !== iban) return error('DEP003', 'Conto non collegabile');
          deposit.reference = iban;
          return data(OK);
        });
      }
      const deposit = depositOf(customer, call.json<Body>().dossierNumber);
      if (!deposit) return noDeposit();
      if (!isIban(iban)) return error('DEP003', 'Conto non collegabile');
      if (!hasUploadedAnnex(call, deposit, archiveOf(bank).documents)) return error('DEP004', 'Documento mancante');
      deposit.requestedReference = iban;
      return data(OK);
    },

    [`GET ${BASE}/prints`]: ({ query }) => ({
      status: 200,
      headers: { 'content-type': 'application/pdf' },
      body: makePdf(`Variazione IBAN: ${query.get('nome')} ${query.get('cognome')}, ${query.get('ibanCC')}`),
    }),

    [`GET ${BASE}/taxDetails/*`]: ({ rest: [key = ''] }, bank, { accounts }) => {
      const account = accounts.find(({ kind, iban }) => kind === 'deposit' && iban === decipher(key));
      if (!account) return noDeposit();
      const { gross, net, since } = interestOn(account, bank.now());
      return data({
        depositAccountReadDetails: {
          grossInterest: withComma(gross),
          netInterest: withComma(net),
          interestDate: since,
        },
      });
    },
  },
};
