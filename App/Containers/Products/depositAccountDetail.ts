import type { BankAccount, RecurrentPlan } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import { monitor } from '../../Services/monitoring';
import { dataOf } from '../../Services/reads';

/** What the list of products doesn't say of a deposit account. */
interface DepositAccountDetail {
  dossierNumber?: string | null;
  /** The current account that it belongs to, here or at another bank. */
  referenceCurrentAccount?: { iban?: string | null } | null;
  /** The one at another bank that it is to belong to, once the customer's papers have come. */
  referenceCurrentAccountRequested?: { iban?: string | null } | null;
  /** By which its tariff is known. */
  pricing?: string | null;
  /** What is paid in again and again. */
  depositRechargeType?: { recurrentPlan?: RecurrentPlan | null } | null;
}

const info = monitor('HB_CONTO_DEPOSITO', 'info_servizi');

/** Null when the bank knows nothing of it; nothing when the session has expired. */
export async function getDepositAccountDetail({
  dossierNumber_enc,
}: BankAccount): Promise<DepositAccountDetail | null | undefined> {
  const data = dataOf(
    await callChannelPlainService<{ depositAccountDetails?: DepositAccountDetail | null }>(
      'GET',
      'DepositAccountDetail',
      { pathParts: [dossierNumber_enc ?? ''], monitoring: info.first('check_recurrentTransfer') },
    ),
  );
  return data === undefined ? undefined : (data?.depositAccountDetails ?? null);
}

/** For screens about one deposit account. */
export const depositAccountDetail = (deposit: BankAccount) => ({
  key: ['depositAccountDetail', deposit.dossierNumber] as const,
  ask: () => getDepositAccountDetail(deposit),
});

const GONE = ['INS', 'SS', 'ANN', 'RE', 'CLO', 'SOL'];

interface LinkedDeposit {
  /** The one that belongs to the current account. */
  linked?: BankAccount;
  /** The last one that was looked at: it could be made to belong to it. */
  last?: BankAccount;
}

/** Looks through the customer's deposit accounts for the one that belongs to a current account. */
export async function findLinkedDeposit(
  iban: string | null | undefined,
  deposits: BankAccount[],
): Promise<LinkedDeposit | undefined> {
  let last: BankAccount | undefined;
  for (const deposit of deposits.filter(({ status }) => !GONE.includes(status ?? ''))) {
    const detail = await getDepositAccountDetail(deposit);
    if (detail === undefined) return undefined;
    last = deposit;
    if (iban && detail?.referenceCurrentAccount?.iban === iban) return { linked: deposit, last };
  }
  return { last };
}
