import { BankFailure } from '../Models/bank';
import type { ChannelResponse } from '../Models/bank';
import type { ListaMovimenti } from '../Models/loans';
import type { MonitoringTag } from '../Models/monitoring';
import type { AccountTransaction } from '../Models/movements';
import type { BankAccount } from '../Models/products';
import { actions, store } from '../Store';
import { userSelectors } from '../Store/userSelectors';
import { readCents } from '../Utils/amounts';
import { callChannelPlainService, callService } from './Http';
import { writeLog } from './logging';
import { monitor } from './monitoring';

export type Account = Partial<Pick<BankAccount, 'iban' | 'iban_enc' | 'dossierNumber' | 'ndg'>> & { deposit?: boolean };

export interface MovementsAnswer {
  transaction?: AccountTransaction[];
  /** The account's balance in euros. */
  balance?: { availableAmount?: number | string | null; accountBalance?: number | string | null } | null;
  /** The key of the next page of movements: pass it to `findPagination`. */
  keyMovimentoCc?: string | null;
}

const currentInfo = monitor('HB_CONTO_CORRENTE', 'info_servizi');
const currentMovements = monitor('HB_CONTO_CORRENTE', 'lista_movimenti');
const depositInfo = monitor('HB_CONTO_DEPOSITO', 'info_servizi');
const depositMovements = monitor('HB_CONTO_DEPOSITO', 'lista_movimenti');

export const accountQuery = ({ ndg, iban, iban_enc }: Account) => ({ ndg: ndg || '00000000', iban: iban_enc || iban });

/**
 * Replaces the account's `ndg` with that of the logged-in customer, which the movement lists and details require. The
 * record of an account that the customer holds for somebody else has the owner's `ndg`.
 */
export const withCustomerNdg = (account: Account, deposit: boolean): Account => ({
  ...account,
  ndg: userSelectors.getNdg(store.getState()),
  deposit,
});

/** Saves an answer's balance in the store, in cents. Without a balance in the answer, the stored one stays. */
export function storeBalance(dossierNumber: string | undefined, { balance }: MovementsAnswer): void {
  const cents = readCents(balance?.availableAmount);
  if (dossierNumber && cents !== undefined) store.dispatch(actions.setUpdateBalance({ dossierNumber, balance: cents }));
}

interface MovementsRequest {
  service: 'TransactionList' | 'FindPagination';
  keyMovimentoCC?: string | null;
  monitoring: MonitoringTag;
}

/** The answer's `data`. Throws without it: a failing server must not look like an account without movements. */
export function contentOf<Content>(answer: ChannelResponse<Content> | undefined): Content | undefined {
  if (answer && !answer.data) throw new BankFailure('malformed');
  return answer?.data ?? undefined;
}

/** Fetches movements and saves the balance that comes with them. Without an IBAN, resolves with `undefined`. */
async function fetchMovements(account: Account, request: MovementsRequest): Promise<MovementsAnswer | undefined> {
  const { service, keyMovimentoCC, monitoring } = request;
  const query = { ...accountQuery(account), keyMovimentoCC: keyMovimentoCC || undefined };
  if (!query.iban) return undefined;
  try {
    const page = contentOf(await callChannelPlainService<MovementsAnswer>('GET', service, { query, monitoring }));
    if (page) storeBalance(account.dossierNumber, page);
    return page;
  } catch (error) {
    writeLog('ERROR', 'ko get transaction from ProxyHttpService', error);
    throw error;
  }
}

export const transactions = (account: Account, { onlyBalance = false } = {}) =>
  fetchMovements(account, {
    service: 'TransactionList',
    keyMovimentoCC: onlyBalance ? 'SALDO' : undefined,
    monitoring: (account.deposit ? depositMovements : currentMovements).first('get_history'),
  });

/** One page of an account's history. `pageKey` is the `keyMovimentoCc` of the page before. */
export const findPagination = (account: Account, pageKey?: string | null) =>
  fetchMovements(account, {
    service: 'FindPagination',
    keyMovimentoCC: pageKey,
    monitoring: (account.deposit ? depositInfo : currentInfo).first('transactions'),
  });

/** The account's movements that the bank hasn't booked yet. */
export async function getListaMovimentiBankAccountToCount(account: Account): Promise<AccountTransaction[] | undefined> {
  const answer = await callChannelPlainService<MovementsAnswer>('GET', 'TransactionListToCount', {
    query: accountQuery(account),
    monitoring: account.deposit
      ? depositMovements.first('get_bookedUp')
      : currentInfo.first('transactions_notAccounted'),
  });
  const page = contentOf(answer);
  return page && (page.transaction ?? []);
}

/** The movements of a card or a loan. An empty answer means that there are none. */
export async function getListaMovimenti(dossier: string): Promise<ListaMovimenti | undefined> {
  const answer = await callService<ListaMovimenti[]>('GetTransactionHistory', {
    usoPromo: false,
    richiestaMovimentiDopoVendita: { inizio: null, fine: null, numeroMovimenti: 300, pratica: dossier, carta: dossier },
  });
  return answer && (answer.objReturn[0] ?? {});
}
