import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';
import { accountQuery } from '../../../Services/movements';
import { dataOf } from '../../../Services/reads';
import type { ReadKey } from '../../../Services/reads';
import { toInstalable, toInstalled } from './movements';
import type { InstalableMovement, InstalledMovement, ListedMovement } from './movements';

const movements = monitor('HB_CONTO_CORRENTE', 'lista_movimenti');

interface Movements {
  transaction?: ListedMovement[] | null;
}

export const instalableKey = ({ dossierNumber }: Pick<BankAccount, 'dossierNumber'>): ReadKey => [
  'tolvenaInstalable',
  dossierNumber,
];
export const installedKey = ({ dossierNumber }: Pick<BankAccount, 'dossierNumber'>): ReadKey => [
  'tolvenaInstalled',
  dossierNumber,
];

/** The movements that the customer can still turn into an instalment plan, booked or pending. */
export async function getInstalable(account: BankAccount): Promise<InstalableMovement[] | undefined> {
  // A link from outside may name an account that isn't the customer's.
  if (!account.dossierNumber) return [];
  const query = accountQuery(account);
  const [booked, notBooked] = await Promise.all([
    callChannelPlainService<Movements>('GET', 'TransactionList', {
      query,
      monitoring: movements.first('get_history'),
    }),
    callChannelPlainService<Movements>('GET', 'TransactionListToCount', {
      query,
      monitoring: movements.first('get_notAccounted'),
    }),
  ]);
  if (!booked || !notBooked) return undefined;
  return toInstalable(dataOf(booked)?.transaction, dataOf(notBooked)?.transaction);
}

/** The account's movements that are already paid in instalments. Without a credit line there are none. */
export async function getInstalled({ dossierInstallmentNumber: line }: BankAccount) {
  if (!line) return [];
  const answer = await callChannelPlainService<{ installment?: InstalledMovement[] | null }>(
    'GET',
    'TolvenaInstallment',
    { pathParts: [line] },
  );
  return answer && toInstalled(dataOf(answer)?.installment);
}
