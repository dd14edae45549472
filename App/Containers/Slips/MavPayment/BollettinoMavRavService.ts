import { BankFailure } from '../../../Models/bank';
import type { ChosenAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import { monitor } from '../../../Services/monitoring';
import { refreshAccount } from '../../../Services/operations';
import type { Correlated, Operation } from '../../../Services/operations';
import { dataOf, renewReads } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { centsOf } from '../../../Utils/amounts';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { getInfoIbanSepa } from '../../../Utils/validation';
import type { InstalmentAnswer, RepaymentPlan } from '../../Payments/InstalmentOffer/records';
import { customerOf, ibanToSend } from '../../Payments/senderAccount';
import type { Mav } from '../records';

export interface MavOffer {
  mav?: Mav | null;
  installment?: InstalmentAnswer | null;
}

export interface MavPayment {
  account: ChosenAccount;
  /** As the customer types it, with its leading zero. */
  code: string;
  cents: number;
  day: number;
  reason: string;
  payer: { name: string; lastName: string };
  /** Its answer about instalments, where it was asked. */
  fromBank?: MavOffer;
  plan?: RepaymentPlan;
  /** The booked payment that this one takes the place of. */
  booked?: Mav;
}

export interface PreparedMav extends Correlated {
  mav?: Mav | null;
}

const monitoring = monitor('HB_PAGAMENTI', 'mav_rav');

const customer = () => customerOf(userSelectors.getNdg(store.getState()));

/** Codes have 17 digits, and some a zero before them. */
const identificationOf = (code: string): string => code.slice(-17);

function mavRecord({ account, code, cents, day, reason, payer }: MavPayment) {
  const person = { ...payer, email: '', fiscalCode: '' };
  const { cabCode, abiCode, accountNumber } = getInfoIbanSepa(account.iban);
  return {
    paymentIdentification: identificationOf(code),
    sender: person,
    senderCurrentAccount: { iban: ibanToSend(account), cabCode, abiCode, accountNumber, accountName: '' },
    recipient: person,
    currency: 'EUR',
    amount: cents / 100,
    reason,
    executionDate: new Date(day).setHours(6),
    debitProduct: 'CURRENT_ACCOUNT',
  };
}

/** Whether the account's credit line would pay it, and in which instalments it could be paid back. */
export async function getMavOffer(payment: MavPayment): Promise<MavOffer | undefined> {
  const data = dataOf(
    await callChannelPlainService<MavOffer>('POST', 'MavRavPaymentHome', {
      pathParts: ['payments'],
      query: customer(),
      body: { customer: customer(), mav: mavRecord(payment) },
      monitoring: monitoring.first('rateizzazione'),
    }),
  );
  if (data === undefined) return undefined;
  if (!data?.installment) throw new BankFailure('malformed');
  return data;
}

const paidFrom = (account: ChosenAccount, mav: Mav): Mav => ({
  ...mav,
  senderCurrentAccount: { ...mav.senderCurrentAccount, iban: ibanToSend(account) },
});

/** The service wants the flag in the place of the reason, too. */
function planBlock({ fromBank, plan }: MavPayment) {
  const flag = fromBank?.installment?.installableFlag;
  return plan && { installableFlag: flag, installableReason: flag, repaymentPlans: { repaymentPlan: [plan] } };
}

/** By which door payments of the app are changed. */
const CHANNEL = '20';

/** Pays a MAV or a RAV, or changes one that is still booked. */
export const mavPayment: Operation<MavPayment, PreparedMav> = {
  kind: 'mavPayment',
  isPayment: true,
  confirmedBy: 'signature',
  fraudName: () => 'pagamento mav/rav',
  prepare: async (payment) => {
    const { account, fromBank, plan, booked } = payment;
    const mav = fromBank?.mav ? paidFrom(account, fromBank.mav) : mavRecord(payment);
    return callChannelPlainService<PreparedMav>('POST', 'MavRavPaymentHome', {
      body: {
        customer: customer(),
        mav: booked ? { ...mav, applicativeChannel: CHANNEL } : mav,
        ...getDeviceRequestData(deviceRecord()),
        installment: planBlock(payment),
      },
      monitoring: plan ? monitoring.next('prepare_new_installment') : monitoring.first('prepare_new'),
    });
  },
  signs: ({ prepared: { mav } }) => ({ a: mav?.paymentIdentification ?? '', b: String(centsOf(mav?.amount)) }),
  execute: async ({ input, prepared, correlationId }, { headers, security }) => {
    const { account, plan, booked } = input;
    const mav = paidFrom(account, prepared.mav ?? {});
    const block = planBlock(input);
    const body = {
      customer: customer(),
      correlationId,
      security,
      installment: block && { ...block, identificationKey: mav.identificationKey },
    };
    if (booked) {
      const day = mav.executionDate && new Date(mav.executionDate).toISOString();
      return callChannelPlainService('PUT', 'MavRavPaymentHome', {
        pathParts: [booked.identificationKey ?? ''],
        query: { applicativeChannel: CHANNEL },
        headers,
        body: { ...body, mav: { ...mav, executionDate: day }, identificationKey: booked.identificationKey },
        monitoring: monitoring.first('update'),
      });
    }
    return callChannelPlainService('POST', 'MavRavPaymentHome', {
      pathParts: [mav.paymentIdentification ?? identificationOf(input.code)],
      headers,
      body: { ...body, mav },
      monitoring: monitoring.next(plan ? 'execute_new_installment' : 'execute_new'),
    });
  },
  refresh: ({ account }) => Promise.all([refreshAccount(account), renewReads(['bills'])]),
};
