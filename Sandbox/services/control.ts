import type { PushMessage } from '../../App/Models/push';
import { BadRequest, json } from '../answers';
import { addressOf } from '../bankAddress';
import type { Bank, Module } from '../bank';
import { depositCodes, payIn } from '../cashDeposits';
import type { Customer } from '../customer';
import { operationsOf } from '../operations';
import { nextPayment } from '../orders';
import { kinds } from '../orders/kinds';
import { availableOn, availableOnLine, post } from '../products';
import { roundUp } from '../savings';
import { approvalsOf, askApproval } from './approvals';
import type { ApprovalKind } from './approvals';
import { leaveMessage } from './inbox';
import { pushesOf, sendPush } from './push';
import { clientNumberOf, newcomersOf } from './registration';
import { reportsOf } from './reports';
import { readStart } from './start';
import type { Start } from './start';
import { logsOf } from './startup';

/** The services behind the /sandbox page. Browser tests use them, too, to set up the bank. */

interface NewMovement {
  dossierNumber: string;
  /** Negative when money leaves an account. For a credit card the sign doesn't matter. */
  cents: number;
  text: string;
  pending?: boolean;
}

function set(bank: Bank, { faults, minimumVersion, settings }: Omit<Start, 'now'>): void {
  if (settings) bank.settings = settings;
  if (faults) bank.faults = faults;
  if (minimumVersion !== undefined) bank.minimumVersion = minimumVersion;
}

/** The customer's orders, latest first. `day` of a recurring order: its next payment's date, or false after its end. */
const ordersOf = (customer: Customer) =>
  customer.orders
    .toSorted((a, b) => b.placed - a.placed)
    .map((order) => ({
      key: order.key,
      name: kinds[order.kind].name,
      state: order.state,
      isRecurring: Boolean(order.recurring),
      day: order.recurring ? order.state === 'running' && nextPayment(order, customer) : order.day,
      cents: order.cents,
      payee: `${order.payee.name ?? ''} ${order.payee.lastName ?? ''}`.trim(),
    }));

const describe = (customer: Customer, bank: Bank) => {
  const { username, password, about, person, accounts, lines, tokens, ndg } = customer;
  return {
    username,
    password,
    about,
    ndg,
    name: `${person.name} ${person.surname}`,
    fiscalCode: person.fiscalCode,
    phone: person.phone,
    phones: tokens.map(({ rsaInfo }) => rsaInfo?.aliasDevice?.split('@')[0]),
    products: [
      ...accounts.map((account) => ({
        dossierNumber: account.dossierNumber,
        name: account.kind === 'current' ? 'Conto corrente' : 'Conto deposito',
        available: availableOn(account),
      })),
      ...lines.map((line) => ({
        dossierNumber: line.dossierNumber,
        name: line.general.cardDescription ?? 'Linea di credito',
        available: availableOnLine(line),
      })),
    ],
    orders: ordersOf(customer),
    /** Codes with which the customer can deposit cash at a shop. */
    deposits: depositCodes(bank).filter(({ dossierNumber }) =>
      accounts.some((account) => account.dossierNumber === dossierNumber),
    ),
  };
};

function state(bank: Bank) {
  // The sandbox's clock may just have moved: first book all payments that have fallen due.
  bank.catchUp();
  return {
    now: bank.now(),
    ahead: bank.ahead,
    minimumVersion: bank.minimumVersion,
    settings: bank.settings,
    faults: bank.faults,
    customers: bank.customers.map((customer) => describe(customer, bank)),
    newcomers: newcomersOf(bank).map(({ customer, preregistrationCode }) => ({
      name: `${customer.person.name} ${customer.person.surname}`,
      about: customer.about,
      'Codice fiscale': customer.person.fiscalCode,
      ...(preregistrationCode
        ? { 'Codice di pre registrazione': preregistrationCode }
        : { 'Numero cliente': clientNumberOf(customer) }),
    })),
    messages: bank.outbox,
    operations: operationsOf(bank).map(({ data: _data, signs: _signs, ...operation }) => operation),
    approvals: approvalsOf(bank).map(({ signs: _signs, ...approval }) => approval),
    pushes: pushesOf(bank),
    logs: logsOf(bank).slice(0, 300),
    reports: reportsOf(bank).slice(0, 100),
    counts: bank.counts,
  };
}

export const control: Module = {
  open: {
    'GET /sandbox/state': (_, bank) => json(state(bank)),

    /** Changes only the fields that the request contains. `faults` and `settings` are replaced as a whole. */
    'POST /sandbox/state': (call, bank) => {
      const start = readStart(call);
      if (start.now !== undefined) bank.setNow(start.now);
      set(bank, start);
      return json(state(bank));
    },

    'POST /sandbox/reset': (call, bank) => {
      const start = readStart(call);
      bank.reset(start.now);
      set(bank, start);
      return json(state(bank));
    },

    'POST /sandbox/expire': (_, bank) => {
      bank.expireAllSessions();
      return json(state(bank));
    },

    'POST /sandbox/movements': (call, bank) => {
      const { dossierNumber, cents, text, pending } = call.json<NewMovement>();
      if (!Number.isInteger(cents) || !text) throw new BadRequest('A movement has whole cents and a text');
      const at = bank.now();
      for (const customer of bank.customers) {
        const { accounts, lines } = customer;
        const account = accounts.find((one) => one.dossierNumber === dossierNumber);
        if (account) {
          post(account, { at, cents, cause: cents < 0 ? '43' : '48', title: text, text, reason: text, pending });
          // Like a card payment, this one is rounded up if the customer has a savings plan.
          if (cents < 0) roundUp(customer, account, at, -cents, text);
        }
        const line = lines.find((one) => one.dossierNumber === dossierNumber);
        line?.uses.push({ at, shop: text, cents: Math.abs(cents), description: 'Rateale' });
      }
      return json(state(bank));
    },

    'POST /sandbox/deposits': (call, bank) => {
      if (!payIn(bank, call.json<{ id: string }>().id)) throw new BadRequest('Unknown code');
      return json(state(bank));
    },

    /** Simulates a login or payment outside the app, which the customer then approves in the app. */
    'POST /sandbox/approvals': (call, bank) => {
      const { username, kind } = call.json<{ username: string; kind: ApprovalKind }>();
      const customer = bank.find(username);
      if (!customer) throw new BadRequest('Unknown customer');
      askApproval(bank, customer, kind, addressOf(call));
      return json(state(bank));
    },

    'POST /sandbox/push': (call, bank) => {
      const { ndg, ...message } = call.json<PushMessage & { ndg?: string }>();
      // Messages with extra data make the app act at once, so the customer's inbox doesn't keep them.
      const customer = message.extras ? undefined : bank.customers.find((one) => one.ndg === ndg);
      if (customer)
        message.notificationId = leaveMessage(bank, customer, { title: message.title ?? '', body: message.alert });
      sendPush(bank, message, ndg);
      return json(state(bank));
    },
  },
};
