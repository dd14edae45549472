import { isBankFailure } from '../../../Models/bank';
import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { dataOf, useRead } from '../../../Services/reads';
import type { ReadOptions } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { centsOf } from '../../../Utils/amounts';
import { sort } from '../../../Utils/text';
import { ibanToSend, numberOf } from '../senderAccount';
import type { TransferDetail } from './records';

/** A transfer outside the SEPA area. The list contains all its details. */
export interface ExtraSepaTransfer extends Omit<TransferDetail, 'amount'> {
  /** The state, as an Italian text from the bank. */
  status?: string | null;
  immissionDate?: number | null;
  /** In cents. The bank's answer has euros. */
  amount?: number | null;
  category?: 'NO-SEPA' | null;
  /** The paying account, added by the app. */
  dossierNumber?: string;
}

async function sentFrom(account: BankAccount): Promise<ExtraSepaTransfer[] | undefined> {
  const answer = callChannelPlainService<{ findWireExtraSepaDetailItems?: ExtraSepaTransfer[] | null }>(
    'GET',
    'BonificiExtraSepa',
    { query: { accountNumber: numberOf(account), iban: ibanToSend(account) } },
  ).catch((failure: unknown) => {
    // If there are no transfers, the service answers with status 204.
    if (isBankFailure(failure) && failure.respInfo?.status === 204) return { data: null };
    throw failure;
  });
  const data = dataOf(await answer);
  if (data === undefined) return undefined;
  return (data?.findWireExtraSepaDetailItems ?? []).map((transfer) => ({
    ...transfer,
    amount: centsOf(transfer.amount),
    dossierNumber: account.dossierNumber,
  }));
}

/** All transfers outside the SEPA area from the customer's current accounts, newest first. */
export function useExtraSepaTransfers(options?: ReadOptions) {
  const accounts = useSelector(userSelectors.getBankAccountLight).filter(({ iban }) => iban);
  return useRead(
    ['transfers', 'extraSepa', ...accounts.map(({ dossierNumber }) => dossierNumber)],
    async () => {
      const lists = await Promise.all(accounts.map(sentFrom));
      if (lists.includes(undefined)) return undefined;
      return sort(lists.flat() as ExtraSepaTransfer[], 'immissionDate');
    },
    options,
  );
}
