import { BankFailure } from '../../Models/bank';
import type { SepaDirectDebits } from '../../Models/payments';
import type { BankAccount } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import { dataOf, renewReads, useRead } from '../../Services/reads';
import type { ReadOptions } from '../../Services/reads';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getInfoIbanSepa } from '../../Utils/validation';
import { ibanToSend } from '../Payments/senderAccount';
import { mergeMandates } from './mergeMandates';

/** The account that a mandate takes money from, as the services want it. */
export function debitedAccount(account: BankAccount) {
  const { abiCode, accountNumber, cabCode } = getInfoIbanSepa(account.iban);
  const registry = userSelectors.getPersonaBD(store.getState())?.registry;
  const accountName = `${registry?.name ?? ''} ${registry?.surname ?? ''}`.trim();
  return { abiCode, accountName, accountNumber, cabCode, iban: ibanToSend(account) };
}

async function mandatesOf(account: BankAccount): Promise<SepaDirectDebits[] | undefined> {
  const { cabCode, abiCode, accountNumber } = getInfoIbanSepa(account.iban);
  const answer = await callChannelPlainService<{ sdd?: SepaDirectDebits[] | null }>('GET', 'DirectDebits', {
    query: { iban: ibanToSend(account), cabCode, abiCode, accountNumber },
  });
  const data = dataOf(answer);
  if (data === undefined) return undefined;
  // Who has no mandates gets an empty list: without one, what is known stays as it is.
  if (!data?.sdd) throw new BankFailure('malformed');
  return mergeMandates(data.sdd);
}

/**
 * An account's mandates, and what has been asked for and is still under way: each once, the newest first.
 * One that has only been asked for has no IBAN yet, and no mandates.
 */
export const useMandates = (account: BankAccount | undefined, options?: ReadOptions) =>
  useRead(['mandates', account?.dossierNumber], async () => (account?.iban ? mandatesOf(account) : []), {
    waits: !account,
    ...options,
  });

/** For the `refresh` of whatever grants a mandate, or changes one. */
export const renewMandates = (): Promise<void> => renewReads(['mandates'], ['mandate']);
