import type { MonitoringTag } from '../../../Models/monitoring';
import type { TransferType } from '../../../Models/payments';
import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import { monitor } from '../../../Services/monitoring';
import { refreshAccount } from '../../../Services/operations';
import type { Correlated, Operation } from '../../../Services/operations';
import { centsOf } from '../../../Utils/amounts';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { customerOf, ibanToSend, numberOf } from '../senderAccount';
import type { TransferDetail, TransferSummary } from './records';
import { renewTransfers } from './index';

export interface Revocation {
  transfer: TransferSummary & { category: TransferType };
  detail: TransferDetail & { identificationKey: string };
  /** The current account in whose list the transfer stands. */
  account: BankAccount;
}

/** How the bank takes back one kind of transfer. */
interface Kind {
  /** Its name in the bank's books. */
  name: string;
  path: string;
  monitoring: { first(step: 'prepare_delete'): MonitoringTag; next(step: 'execute_delete'): MonitoringTag };
  /** The account's number goes along. */
  sendsAccount?: boolean;
}

const kinds: { [Category in TransferType]?: Kind } = {
  INTERNAL_TRANSFER: {
    name: 'internalTransfer',
    path: 'internals',
    monitoring: monitor('HB_CONTO_CORRENTE', 'giroconto'),
  },
  RECURRING_INTERNAL_TRANSFER: {
    name: 'recurrentInternalTransfer',
    path: 'recurringInternals',
    monitoring: monitor('HB_CONTO_CORRENTE', 'giroconto_ricorrente'),
    sendsAccount: true,
  },
};

function kindOf({ category }: Revocation['transfer']): Kind {
  const kind = kinds[category];
  if (!kind) throw new Error(`Nobody takes back a transfer of the kind ${category}`);
  return kind;
}

/** Takes back a transfer that is still to be made, or ends a recurring one. */
export const revocation: Operation<Revocation, Correlated> = {
  confirmedBy: 'signature',
  prepare: async ({ transfer, detail, account }) => {
    const { name, monitoring } = kindOf(transfer);
    const { identificationKey, sender, senderCurrentAccount, recipientCurrentAccount, currency, amount } = detail;
    return callChannelPlainService('POST', 'TransferPaymentsDeletes', {
      monitoring: monitoring.first('prepare_delete'),
      body: {
        customer: customerOf(account.ndg),
        transfer: {
          identificationKey,
          sender,
          senderCurrentAccount: { ...senderCurrentAccount, iban: ibanToSend(account) },
          recipient: { lastName: '' },
          recipientCurrentAccount,
          currency,
          amount: centsOf(amount) / 100,
          category: name,
          applicativeChannel: transfer.applicativeChannel,
        },
        ...getDeviceRequestData(deviceRecord()),
      },
    });
  },
  signs: ({ input: { transfer, account } }) => ({
    a: (account.iban ?? '').toUpperCase(),
    b: String(transfer.amount ?? 0),
  }),
  execute: async ({ input: { transfer, detail, account }, correlationId }, { headers }) => {
    const { path, monitoring, sendsAccount } = kindOf(transfer);
    return callChannelPlainService('DELETE', 'TransferPaymentsBase', {
      pathParts: [path, encodeURIComponent(detail.identificationKey)],
      query: {
        applicativeChannel: transfer.applicativeChannel ?? '',
        correlationId,
        accountNumber: sendsAccount ? numberOf(account) : undefined,
      },
      headers,
      monitoring: monitoring.next('execute_delete'),
      body: {},
    });
  },
  refresh: ({ account }) => Promise.all([refreshAccount(account), renewTransfers()]),
};
