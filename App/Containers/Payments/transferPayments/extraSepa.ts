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

/** A transfer out of the SEPA area. The lists have all that there is to say of it. */
export interface ExtraSepaTransfer extends Omit<TransferDetail, 'amount'> {
  /** As the customer reads it. */
  status?: string | null;
  immissionDate?: number | null;
  /** Cents, once it has come in. */
  amount?: number | null;
  category?: 'NO-SEPA' | null;
  /** The current account whose list it stands in: the app notes it. */
  dossierNumber?: string;
}

async function sentFrom(account: BankAccount): Promise<ExtraSepaTransfer[] | undefined> {
  const answer = callChannelPlainService<{ findWireExtraSepaDetailItems?: ExtraSepaTransfer[] | null }>(
    'GET',
    'BonificiExtraSepa',
    { query: { accountNumber: numberOf(account), iban: ibanToSend(account) } },
  ).catch((failure: unknown) => {
    // An account without any has nothing to say.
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

/** All transfers that have left the SEPA area from the customer's current accounts, the newest first. */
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
