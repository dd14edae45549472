import type { RecipientSender, RecipientSenderCurrentAccount } from '../../../Models/payments';
import type { ChosenAccount } from '../../../Models/products';
import { deviceRecord } from '../../../Services/Http/headers';
import type { Correlated } from '../../../Services/operations';
import type { SecurityParam } from '../../../Services/security';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { eurosOf } from '../../../Utils/amounts';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import type { WireTransferItem } from '../AddressBook/records';
import { executionMoment } from '../executionDay';
import type { RepaymentPlan } from '../InstalmentOffer/records';
import { accountParts, customerOf, ibanToSend, senderAccount } from '../senderAccount';

/** The request bodies and answers of the services for transfers to others. */

export interface Transfer {
  from: ChosenAccount;
  payee: WireTransferItem;
  cents: number;
  reason: string;
  /** The execution day, as returned by `calendarDay`. */
  day: number;
  isUrgent?: boolean;
  /** The booked transfer that is changed. Undefined for a new transfer. */
  booked?: { key?: string | null; channel?: string | null };
}

/** The transfer as the bank has prepared it. The summary shows it, and the execute request sends most of it back. */
export interface TransferCheck {
  amount?: number | string | null;
  currency?: string | null;
  executionDate?: number | null;
  /** Transfers outside the SEPA area have it instead of `executionDate`. */
  insertDate?: number | null;
  fees?: number | string | null;
  identificationKey?: string | null;
  reason?: string | null;
  reference?: string | null;
  urgencyFlag?: string | null;
  recipient?: RecipientSender | null;
  recipientCurrentAccount?: RecipientSenderCurrentAccount | null;
  sender?: RecipientSender | null;
  senderCurrentAccount?: RecipientSenderCurrentAccount | null;
}

export interface PreparedTransfer extends Correlated {
  wireTransferCheck?: TransferCheck | null;
}

/** Transfers to others need the customer number of the login, not that of the account. */
export const commonBody = () => ({
  customer: customerOf(userSelectors.getNdg(store.getState())),
  saveAddressBook: { flagSaveAddressBook: 'N' },
});

export function senderPerson(): RecipientSender {
  const registry = userSelectors.getPersonaBD(store.getState())?.registry;
  return { lastName: registry?.surname, name: registry?.name, fiscalCode: registry?.fiscalNumber };
}

/**
 * The body of the request that checks for instalment plans. With `deviceBody` added, also the body of the prepare
 * request.
 */
export function transferBody({ from, payee, cents, reason, day, isUrgent, booked }: Transfer) {
  const { contact, iban } = payee;
  return {
    ...commonBody(),
    wireTransferInit: {
      sender: senderPerson(),
      senderCurrentAccount: senderAccount(from, 'account'),
      recipientCurrentAccount: accountParts(iban, 'account2'),
      currency: 'EUR',
      amount: eurosOf(cents),
      reason,
      executionDate: executionMoment(day),
      recipient: { lastName: contact?.lastName, name: contact?.name, email: contact?.email },
      urgencyFlag: isUrgent ? '1' : '0',
      ...(booked && { identificationKey: booked.key, applicativeChannel: booked.channel ?? null }),
    },
  };
}

/** The body of the prepare request for a transfer that the bank has already checked for instalments. */
export function checkedBody(from: ChosenAccount, check: TransferCheck) {
  const { amount, currency, executionDate, fees, reason, urgencyFlag, recipient, recipientCurrentAccount } = check;
  const { cabCode, accountNumber, abiCode, bic, checkDigit, cinCode, accountName } = check.senderCurrentAccount ?? {};
  return {
    ...commonBody(),
    wireTransferInit: {
      amount,
      currency,
      executionDate,
      fees,
      reason,
      urgencyFlag,
      recipient,
      recipientCurrentAccount,
      sender: check.sender,
      senderCurrentAccount: {
        iban: ibanToSend(from),
        cabCode,
        accountNumber,
        abiCode,
        bic,
        checkDigit,
        cinCode,
        accountName,
      },
    },
  };
}

export const deviceBody = () => getDeviceRequestData(deviceRecord());

export const planBody = (plan: RepaymentPlan | undefined) =>
  plan && {
    installment: { installableFlag: true, installableReason: true, repaymentPlans: { repaymentPlan: [plan] } },
  };

interface Confirmed {
  from: ChosenAccount;
  check: TransferCheck;
  correlationId?: string;
  security: SecurityParam;
}

/** The common part of `executeBody` and `changeBody`. */
const confirmedBody = ({ from, check, correlationId, security }: Confirmed) => ({
  correlationId,
  ...commonBody(),
  security,
  wireTransferCheck: {
    amount: check.amount,
    currency: check.currency,
    executionDate: check.executionDate,
    identificationKey: check.identificationKey,
    reason: check.reason,
    urgencyFlag: check.urgencyFlag,
    sender: check.sender,
    senderCurrentAccount: { ...check.senderCurrentAccount, iban: ibanToSend(from) },
    recipient: check.recipient,
    recipientCurrentAccount: check.recipientCurrentAccount,
  },
});

export function executeBody(confirmed: Confirmed, { plan, isInstant }: { plan?: RepaymentPlan; isInstant?: boolean }) {
  const { check } = confirmed;
  const body = confirmedBody(confirmed);
  const { countryCode, ...account } = body.wireTransferCheck.senderCurrentAccount;
  return {
    ...body,
    wireTransferCheck: {
      ...body.wireTransferCheck,
      correlationId: null,
      fees: check.fees ?? 0,
      reference: check.reference,
      // Only the service of instant transfers accepts `countryCode`.
      senderCurrentAccount: isInstant ? { ...account, countryCode } : account,
    },
    ...(plan && { installment: { identificationKey: check.identificationKey ?? null, repaymentPlan: plan } }),
  };
}

/** The body of the request that changes a booked transfer. */
export function changeBody(confirmed: Confirmed, { key, channel }: NonNullable<Transfer['booked']>) {
  const body = confirmedBody(confirmed);
  return {
    ...body,
    wireTransferCheck: { ...body.wireTransferCheck, identificationKey: key, applicativeChannel: channel ?? null },
  };
}
