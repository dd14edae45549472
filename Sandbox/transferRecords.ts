import type {
  RecipientSender,
  RecipientSenderCurrentAccount,
  TransferStatus,
  TransferType,
} from '../App/Models/payments';
import { addWorkingDays } from '../App/Utils/calendar';
import { getInfoIbanSepa, isZyneraAccount } from '../App/Utils/validation';
import type { Customer } from './customer';
import { isRevocable } from './orders';
import type { Order, OrderKind, OrderState, RecurringPlan } from './orders/order';
import { digitsOf } from './identifiers';

/** Converts cents to euros, because the transfer services send amounts in euros. */
export const euros = (cents: number): number => cents / 100;

const categories: Partial<Record<OrderKind, [once: TransferType, recurring?: TransferType]>> = {
  transfer: ['WIRE_TRANSFER', 'RECURRING_WIRE_TRANSFER'],
  instant: ['INSTANT_WIRE_TRANSFER'],
  taxRelief: ['TAX_RELIEF_WIRE_TRANSFER'],
  internal: ['INTERNAL_TRANSFER', 'RECURRING_INTERNAL_TRANSFER'],
};

/** The transfer's category. Undefined for other payments and for transfers outside the SEPA area. */
export const categoryOf = ({ kind, recurring }: Order): TransferType | undefined =>
  categories[kind]?.[recurring ? 1 : 0];

const statuses: Record<OrderState, TransferStatus> = {
  draft: 'BOOKED',
  booked: 'BOOKED',
  running: 'RUNNING',
  executed: 'EXECUTED',
  refused: 'REFUSED',
  revoked: 'DELETED',
};

export const periodicities: Record<string, number> = {
  MONTHLY: 1,
  BIMONTHLY: 2,
  TRIMONTHLY: 3,
  FOURMONTHLY: 4,
  SIXMONTHLY: 6,
  YEARLY: 12,
};

/**
 * The names of the bank and the branch for an IBAN. Apart from this bank, there are only one Italian and one foreign
 * bank.
 */
function bankOf(iban: string): { bank: string; agency: string } {
  if (isZyneraAccount(iban)) return { bank: 'ZYNERA ZUZIV SPA', agency: 'SEDE DI MILANO' };
  return /^(IT|$)/i.test(iban)
    ? { bank: 'BANCA DEL LARIO', agency: 'AGENZIA DI COMO' }
    : { bank: 'BANCA ESTERA', agency: '' };
}

export const accountRecord = (iban = '', accountName = ''): RecipientSenderCurrentAccount => ({
  ...getInfoIbanSepa(iban),
  countryCode: iban.slice(0, 2),
  bic: '',
  accountName,
  ...bankOf(iban),
});

const holderOf = ({ person: { name, surname } }: Customer) => `${name} ${surname}`;

export const senderOf = ({ person }: Customer): RecipientSender => ({
  name: person.name,
  lastName: person.surname,
  fiscalCode: person.fiscalCode,
  email: person.email,
});

const recipientOf = ({ payee: { name, lastName, email } }: Order): RecipientSender => ({ name, lastName, email });

const payeeAccount = (customer: Customer, { kind, payee }: Order) =>
  accountRecord(
    payee.iban,
    kind === 'internal' ? holderOf(customer) : `${payee.name ?? ''} ${payee.lastName ?? ''}`.trim(),
  );

/** The channel through which a transfer was ordered. The app only sends this value back. */
const CHANNEL = '20';

export const transferSummary = (customer: Customer, order: Order) => ({
  identificationKey: order.key,
  category: categoryOf(order),
  applicativeChannel: CHANNEL,
  instantPaymentFlag: order.kind === 'instant',
  operationTransferStatus: statuses[order.state],
  amount: euros(order.cents),
  insertDate: order.placed,
  urgencyFlag: order.urgent ? '1' : '0',
  recipient: recipientOf(order),
  recipientCurrentAccount: payeeAccount(customer, order),
});

const foreignStates: Record<OrderState, string> = {
  draft: 'Assegnato',
  booked: 'Assegnato',
  running: 'In corso',
  executed: 'Risolto',
  refused: 'Chiuso',
  revoked: 'Annullato',
};

export const foreignTransfer = (customer: Customer, order: Order) => ({
  identificationKey: order.key,
  category: 'NO-SEPA' satisfies TransferType,
  status: foreignStates[order.state],
  amount: euros(order.cents),
  fees: euros(order.fees),
  immissionDate: order.placed,
  reason: order.reason ?? '',
  sender: senderOf(customer),
  senderCurrentAccount: accountRecord(
    customer.accounts.find(({ dossierNumber }) => dossierNumber === order.payer)?.iban,
    holderOf(customer),
  ),
  recipient: recipientOf(order),
  recipientCurrentAccount: { iban: order.payee.iban, bank: '', agency: '', ...order.details },
});

const planRecord = ({ months, day, first, last }: RecurringPlan) => ({
  periodicity: Object.keys(periodicities).find((name) => periodicities[name] === months),
  fixedChargeCurrencyDate: String(day),
  firstPaymentDate: first,
  lastPaymentDate: last ?? null,
});

const detailsKeys: Partial<Record<TransferType, string>> = {
  WIRE_TRANSFER: 'wireTransferDetails',
  INSTANT_WIRE_TRANSFER: 'wireTransferDetails',
  TAX_RELIEF_WIRE_TRANSFER: 'taxReliefWireTransferDetails',
  RECURRING_WIRE_TRANSFER: 'recurringWireTransferDetails',
  INTERNAL_TRANSFER: 'internalTransferDetails',
  RECURRING_INTERNAL_TRANSFER: 'recurringInternalTransferDetails',
};

export function transferDetails(customer: Customer, order: Order, now: number) {
  const { key, kind, recurring, charged } = order;
  const payer = customer.accounts.find(({ dossierNumber }) => dossierNumber === order.payer);
  const details = {
    ...transferSummary(customer, order),
    reference: isRevocable(order, now) ? '1' : '',
    executionDate: order.day,
    effectiveExecutionDate: charged ?? null,
    creditCurrencyDate: kind === 'instant' ? order.day : addWorkingDays(order.day, 1).getTime(),
    fees: euros(order.fees),
    currency: 'EUR',
    reason: order.reason ?? '',
    croCode: charged ? digitsOf(`cro ${key}`, 11) : null,
    criCode: charged ? digitsOf(`cri ${key}`, 16) : null,
    sender: senderOf(customer),
    senderCurrentAccount: accountRecord(payer?.iban, holderOf(customer)),
    recurringPlan: recurring && planRecord(recurring),
    ...order.details,
  };
  return { applicativeChannel: CHANNEL, [detailsKeys[categoryOf(order) ?? 'WIRE_TRANSFER'] ?? '']: details };
}
