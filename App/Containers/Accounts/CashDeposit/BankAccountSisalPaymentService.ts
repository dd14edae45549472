import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import type { Correlated, Operation } from '../../../Services/operations';
import { dataOf, renewReads } from '../../../Services/reads';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { getInfoIbanSepa } from '../../../Utils/validation';
import type { SisalQrCode } from './qrCode';

/** Loads the customer's deposit codes for all accounts. */
export const depositCodes = {
  key: ['depositCodes'] as const,
  async ask(): Promise<SisalQrCode[] | undefined> {
    const answer = await callChannelPlainService<{ qrcode?: SisalQrCode[] | null }>('GET', 'SisalPayment', {
      pathParts: ['qrCodes'],
    });
    return answer && (dataOf(answer)?.qrcode ?? []);
  },
};

interface CashDeposit {
  account: BankAccount;
  person: { lastName: string; name: string };
  cents: number;
  /** The date of the request, as the form shows it. */
  day: Date;
}

/** Fields of the bank's answer that are sent back unchanged. */
interface Prepared extends Correlated {
  customer?: unknown;
  operator?: unknown;
  qrcode?: unknown;
}

function recipientOf({ account, person }: CashDeposit) {
  const { iban, accountNumber } = getInfoIbanSepa(account.iban);
  return { recipientCurrentAccount: { accountNumber, iban }, recipient: person };
}

/** Creates a code with which the customer can pay in cash at a shop. */
export const cashDeposit: Operation<CashDeposit, Prepared, { qrcode?: SisalQrCode | null }> = {
  kind: 'cashDeposit',
  confirmedBy: 'signature',
  prepare: (input) => {
    const { client, deviceRequest } = getDeviceRequestData(deviceRecord());
    return callChannelPlainService('POST', 'SisalPayment', {
      pathParts: ['qrCodes'],
      body: {
        ...recipientOf(input),
        qrcode: { amount: input.cents / 100, requestDate: input.day },
        deviceRequest,
        client,
      },
    });
  },
  signs: ({ input: { account, cents } }) => ({ a: getInfoIbanSepa(account.iban).iban, b: String(cents) }),
  execute: ({ input, prepared: { customer, operator, qrcode }, correlationId }, { headers, security }) =>
    callChannelPlainService('POST', 'SisalPayment', {
      pathParts: ['qrCodes', 'execute'],
      headers,
      body: {
        client: getDeviceRequestData(deviceRecord()).client,
        correlationId,
        customer,
        operator,
        qrcode,
        ...recipientOf(input),
        security,
      },
    }),
  wrongProof: /T001/,
  show: null,
  refresh: () => renewReads(depositCodes.key),
};
