import type { ChosenAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import type { Correlated, Operation } from '../../../Services/operations';
import { renewReads } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { centsOf, eurosOf } from '../../../Utils/amounts';
import { customerOf } from '../../Payments/senderAccount';
import { deviceBody } from '../../Payments/TransferRecords/bodies';

export interface TopUp {
  deposit: ChosenAccount;
  /** Of the current account that pays. */
  iban: string;
  cents: number;
  /** Of the first payment; the others come on the same day of each month. */
  firstDay: number;
}

/** The plan as the bank has taken it. It goes back so. */
interface PreparedTopUp extends Correlated {
  recurrentPlan?: { amount?: number | string | null; firstPaymentDate?: number | null } | null;
}

const commonBody = ({ fromBank }: ChosenAccount) => ({
  customer: customerOf(userSelectors.getNdg(store.getState())),
  dossierNumber: fromBank.dossierNumber_enc,
  operator: { branchId: '5', principal: '', foVe: '' },
});

const common = {
  confirmedBy: 'signature',
  wrongProof: /^T9011 /,
  refresh: ({ deposit }: Pick<TopUp, 'deposit'>) => renewReads(['depositAccountDetail', deposit.dossierNumber]),
} as const;

/** Has a deposit account fed each month, or fed otherwise than until now. */
export const topUp: Operation<TopUp, PreparedTopUp> = {
  kind: 'recurringTopUp',
  // There is one plan: the latest.
  isRepeatable: true,
  ...common,
  prepare: ({ deposit, cents, firstDay }) =>
    callChannelPlainService<PreparedTopUp>('POST', 'DepositAccount', {
      pathParts: ['recurrentPlans'],
      body: {
        ...commonBody(deposit),
        recurrentPlan: { amount: eurosOf(cents), firstPaymentDate: firstDay },
        ...deviceBody(),
        pageId: 'inserimento_versamento_ricorrente',
      },
    }),
  signs: ({ input: { iban }, prepared }) => ({ a: iban, b: String(centsOf(prepared.recurrentPlan?.amount)) }),
  execute: ({ input: { deposit }, prepared, correlationId }, { headers, security }) =>
    callChannelPlainService('POST', 'DepositAccount', {
      pathParts: ['recurrentPlans', deposit.fromBank.dossierNumber_enc ?? ''],
      headers,
      body: { ...commonBody(deposit), recurrentPlan: prepared.recurrentPlan, security, correlationId },
    }),
};

/** Ends it. */
export const topUpEnding: Operation<Omit<TopUp, 'firstDay'>, Correlated> = {
  kind: 'recurringTopUpEnding',
  isRepeatable: true,
  ...common,
  prepare: ({ deposit }) =>
    callChannelPlainService<Correlated>('POST', 'DepositAccount', {
      pathParts: ['deleteRecurrentPlans'],
      body: { ...commonBody(deposit), ...deviceBody(), pageId: 'revoca_versamento_ricorrente' },
    }),
  signs: ({ input: { iban, cents } }) => ({ a: iban, b: String(cents) }),
  execute: ({ input: { deposit }, correlationId }, { headers }) =>
    callChannelPlainService('DELETE', 'DepositAccount', {
      pathParts: ['recurrentPlans', deposit.fromBank.dossierNumber_enc ?? ''],
      headers,
      query: { correlationId },
    }),
};
