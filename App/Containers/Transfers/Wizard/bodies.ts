import type { ChosenAccount } from '../../../Models/products';
import type { SecurityParam } from '../../../Services/security';
import { centsOf, eurosOf } from '../../../Utils/amounts';
import { executionMoment } from '../../Payments/executionDay';
import { accountParts, ibanToSend, senderAccount } from '../../Payments/senderAccount';
import { commonBody, deviceBody, senderPerson } from '../../Payments/TransferRecords/bodies';
import type { TransferCheck } from '../../Payments/TransferRecords/bodies';
import type { PreparedOrder, TaxRelief, WizardOrder } from './order';

/**
 * The request bodies of three kinds of transfers. The services expect the same data in different formats, for example
 * amounts as numbers or as texts: don't unify them.
 */

const noAddress = { zipCode: '', city: '', region: '', street: '', streetNumber: '' };

/** The service expects exactly five fiscal codes. */
const fiveCodes = (codes: string[]): string[] => [...codes, '', '', '', '', ''].slice(0, 5);

/** The payer's account from the prepare answer, with the IBAN that the execute request needs. */
const paidFrom = (from: ChosenAccount, check: TransferCheck) => ({
  ...check.senderCurrentAccount,
  iban: ibanToSend(from),
});

/** Picks the fields of the prepare answer that the execute request accepts. */
const only = (check: object, fields: string): Record<string, unknown> =>
  Object.fromEntries(Object.entries(check).filter(([field]) => fields.split(' ').includes(field)));

interface Confirmed {
  order: WizardOrder;
  prepared: PreparedOrder;
  correlationId?: string;
  security: SecurityParam;
}

// The bodies for transfers with tax relief

function claimBody({ type, law, fiscalCodes, name, administratorCode }: TaxRelief) {
  const common = { beneficiaryFiscalCode: fiveCodes(fiscalCodes), beneficiaryType: type, lawTypeFlag: law };
  return type === 'CO' ? { ...common, administratorFiscalCode: administratorCode, beneficiaryName: name } : common;
}

export function taxReliefBody(order: WizardOrder, relief: TaxRelief) {
  const { from, payee, cents, reason, day, booked } = order;
  const { contact, fiscalCode, city, region, via, civico, cap } = payee;
  const person = senderPerson();
  return {
    ...deviceBody(),
    ...commonBody(),
    taxReliefWireTransferInit: {
      ...claimBody(relief),
      amount: relief.type === 'CO' ? String(cents / 100) : cents / 100,
      applicativeChannel: booked?.channel ?? null,
      currency: 'EUR',
      declarentFiscalCode: fiveCodes([person.fiscalCode ?? '']),
      executionDate: executionMoment(day),
      reason,
      sender: { ...person, email: '', addressInfo: noAddress },
      declarent: '1',
      senderCurrentAccount: senderAccount(from, 'account'),
      recipientCurrentAccount: accountParts(payee.iban, 'account2'),
      recipient: {
        lastName: contact?.lastName,
        name: contact?.name,
        email: contact?.email,
        fiscalCode,
        addressInfo: { city, region, street: via, streetNumber: civico, zipCode: cap },
      },
    },
  };
}

const reliefFields =
  'administratorFiscalCode amount applicativeChannel beneficiaryFiscalCode beneficiaryName beneficiaryType ' +
  'chargeCurrencyDate creditCurrencyDate currency declarent declarentFiscalCode executionDate fees identificationKey ' +
  'lawTypeFlag reason recipient recipientCurrentAccount reference sender urgencyFlag';

export function taxReliefConfirmation({ order, prepared, correlationId, security }: Confirmed) {
  const { from, booked } = order;
  const check = prepared.taxReliefWireTransferCheck ?? {};
  return {
    correlationId,
    ...commonBody(),
    security,
    taxReliefWireTransferCheck: {
      ...only(check, reliefFields),
      senderCurrentAccount: paidFrom(from, check),
      ...(booked && {
        amount: eurosOf(centsOf(check.amount)),
        applicativeChannel: booked.channel ?? null,
        identificationKey: booked.key,
      }),
    },
  };
}

// The bodies for standing orders

export function standingOrderBody({ from, payee, cents, reason, day, recurring }: WizardOrder) {
  const { contact, iban } = payee;
  const numbersOf = ({ cabCode, accountNumber, abiCode }: ReturnType<typeof accountParts>) => ({
    cabCode,
    accountNumber,
    abiCode,
    accountName: '',
  });
  return {
    ...deviceBody(),
    ...commonBody(),
    recurringPlan: { dispositionId: '', ...recurring },
    wireTransferInit: {
      amount: cents / 100,
      currency: 'EUR',
      executionDate: executionMoment(day),
      reason,
      urgencyFlag: '0',
      recipient: {
        lastName: contact?.lastName ?? '',
        name: contact?.name ?? '',
        email: contact?.email ?? '',
        fiscalCode: '',
      },
      recipientCurrentAccount: { iban, ...numbersOf(accountParts(iban, '')) },
      sender: senderPerson(),
      senderCurrentAccount: { iban: ibanToSend(from), ...numbersOf(accountParts(from.iban, '')) },
    },
  };
}

export function standingOrderConfirmation({ order, prepared, correlationId, security }: Confirmed) {
  const { recurringPlan } = prepared;
  const check = prepared.wireTransferCheck ?? {};
  return {
    security,
    correlationId,
    ...commonBody(),
    recurringPlan,
    wireTransferCheck: {
      identificationKey: recurringPlan?.dispositionId,
      sender: check.sender,
      senderCurrentAccount: paidFrom(order.from, check),
      recipient: check.recipient,
      recipientCurrentAccount: check.recipientCurrentAccount,
      currency: check.currency,
      amount: eurosOf(centsOf(check.amount)),
      reason: check.reason,
      executionDate: check.executionDate,
      fees: 0,
      urgencyFlag: check.urgencyFlag,
      reference: 'ON_US',
    },
  };
}

// The bodies for transfers outside the SEPA area. Their services expect the customer in the query, not in the body.

const operator = { branchId: '5', principal: '' };

export function extraSepaBody({ from, payee, cents, reason, day }: WizardOrder) {
  const { contact, iban, swift } = payee;
  const { cabCode, accountNumber, abiCode } = accountParts(from.iban, '');
  return {
    ...deviceBody(),
    operator,
    saveAddressBook: commonBody().saveAddressBook,
    wireTransferExtraSepa: {
      amount: String(cents / 100),
      currency: 'EUR',
      // Payer and payee share the charges.
      expenseType: { commissionID: 'String', commissionDescr: 'sha' },
      insertDate: executionMoment(day),
      reason,
      recipient: { addressInfo: { street: '' }, lastName: contact?.lastName, name: contact?.name },
      recipientCurrentAccount: { ...accountParts(iban, 'account2'), bic: swift },
      sender: senderPerson(),
      senderCurrentAccount: { iban: ibanToSend(from), cabCode, accountNumber, abiCode },
    },
  };
}

const extraSepaFields =
  'amount currency expenseType fees insertDate reason recipient recipientCurrentAccount sender reference';

export function extraSepaConfirmation({ order, prepared, correlationId, security }: Confirmed) {
  const check = prepared.wireTransferExtraSepa ?? {};
  return {
    correlationId,
    security,
    operator,
    saveAddressBook: commonBody().saveAddressBook,
    wireTransferExtraSepa: {
      ...only(check, extraSepaFields),
      account: check.senderCurrentAccount?.accountNumber,
      name: check.sender?.lastName,
      senderCurrentAccount: paidFrom(order.from, check),
    },
  };
}
