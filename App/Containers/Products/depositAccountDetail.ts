import type { BankAccount, RecurrentPlan } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import { monitor } from '../../Services/monitoring';
import { dataOf } from '../../Services/reads';

/** What the bank's product list doesn't say about a deposit account. */
export interface DepositAccountDetail {
  dossierNumber?: string | null;
  /** The current account that the deposit account is linked to, at this or another bank. */
  referenceCurrentAccount?: { iban?: string | null } | null;
  /** The account at another bank that will be linked once the bank has received the customer's documents. */
  referenceCurrentAccountRequested?: { iban?: string | null } | null;
  /** Identifies the account's fees and interest rates: see `accountTariff`. */
  pricing?: string | null;
  /** The plan for recurring payments into the deposit account. */
  depositRechargeType?: { recurrentPlan?: RecurrentPlan | null } | null;
}

const info = monitor('HB_CONTO_DEPOSITO', 'info_servizi');

/** Loads a deposit account's details. Null: the bank has none. Undefined: the session has expired. */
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

export const depositAccountDetail = (deposit: BankAccount) => ({
  key: ['depositAccountDetail', deposit.dossierNumber] as const,
  ask: () => getDepositAccountDetail(deposit),
});

/** The states of accounts that are requested, refused or closed. */
export const UNUSABLE_STATUSES = ['INS', 'SS', 'ANN', 'RE', 'CLO', 'SOL'];

interface LinkedDeposit {
  linked?: BankAccount;
  /** If no deposit account is linked, this is the one that the customer can link. Undefined: there is no usable one. */
  last?: BankAccount;
}

/** Finds the deposit account linked to the current account with this IBAN. Undefined: the session has expired. */
export async function findLinkedDeposit(
  iban: string | null | undefined,
  deposits: BankAccount[],
): Promise<LinkedDeposit | undefined> {
  let last: BankAccount | undefined;
  for (const deposit of deposits.filter(({ status }) => !UNUSABLE_STATUSES.includes(status ?? ''))) {
    const detail = await getDepositAccountDetail(deposit);
    if (detail === undefined) return undefined;
    last = deposit;
    if (iban && detail?.referenceCurrentAccount?.iban === iban) return { linked: deposit, last };
  }
  return { last };
}
