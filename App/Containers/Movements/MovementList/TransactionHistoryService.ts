import type { CardUse } from '../../../Models/loans';
import type { AccountMovementRow, AccountTransaction } from '../../../Models/movements';
import { callChannelPlainService, callService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';
import { accountQuery, contentOf, storeBalance } from '../../../Services/movements';
import type { Account, MovementsAnswer } from '../../../Services/movements';
import { getDateYYYYMMDD } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { periods } from '../../../Utils/periods';
import type { Period } from '../../../Utils/periods';

const current = monitor('HB_CONTO_CORRENTE', 'lista_movimenti');
const deposit = monitor('HB_CONTO_DEPOSITO', 'lista_movimenti');

/** If the customer has chosen no period, the query names none and the bank chooses one. */
function toQuery({ periodicity, startDay, endDay }: Period) {
  if (periodicity === 'custom') {
    return startDay && endDay ? { startDate: getDateYYYYMMDD(startDay), endDate: getDateYYYYMMDD(endDay) } : {};
  }
  return periodicity && { monthNumber: periods[periodicity].months };
}

/** Loads an account's booked movements. Also stores the balance that comes with them. */
export async function getListaMovimentiBankAccount(
  account: Account,
  period: Period,
): Promise<MovementsAnswer | undefined> {
  const answer = await callChannelPlainService<MovementsAnswer>('GET', 'TransactionList', {
    query: { ...accountQuery(account), ...toQuery(period) },
    headers: { tz: 'credit' },
    monitoring: (account.deposit ? deposit : current).first('get_history'),
  });
  const page = contentOf(answer);
  if (page) storeBalance(account.dossierNumber, page);
  return page;
}

/** Loads the movements that the bank hasn't booked yet. */
export async function getListaMovimentiBankAccountToCount(account: Account): Promise<AccountTransaction[] | undefined> {
  const answer = await callChannelPlainService<MovementsAnswer>('GET', 'TransactionListToCount', {
    query: accountQuery(account),
    monitoring: current.first('get_notAccounted'),
  });
  const page = contentOf(answer);
  return page && (page.transaction ?? []);
}

export interface MovementDetail {
  reason?: string | null;
  executionDate?: DateLike | null;
  sender?: string | null;
  recipient?: string | null;
}

export async function getDatiMovimentoBankAccount(
  account: Account,
  { operationNumber, dataTransazione }: Pick<AccountMovementRow, 'operationNumber' | 'dataTransazione'>,
): Promise<MovementDetail | undefined> {
  const answer = await callChannelPlainService<{ transaction?: MovementDetail | null }>('GET', 'TransactionList', {
    pathParts: [String(operationNumber ?? '')],
    query: { ...accountQuery(account), currencyDate: getDateYYYYMMDD(dataTransazione.time).replaceAll('-', '') },
    headers: { tz: 'credit' },
    monitoring: (account.deposit ? deposit : current).next('get_detail'),
  });
  return contentOf(answer)?.transaction ?? undefined;
}

/** Saves a card payment in the bank's session, where the next request to change a repayment looks for it. */
export const setTransaction = (numeroConto: string, utilizzo: CardUse) =>
  callService('SetTransaction', { numeroConto, urlCaller: null, utilizzo });
