import type { AccountMovementRow } from '../../Models/movements';
import type { BankAccount } from '../../Models/products';
import { findPagination, getListaMovimentiBankAccountToCount } from '../../Services/movements';
import { getIsServiceEnabled } from '../../Services/productServices';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getBankAccountState, getDepositAccountState } from '../../Utils/cardState';
import { formatBDTransactionIntoBAU } from '../../Utils/movementRows';
import type { RequestInProgress } from '../../Utils/productLookup';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { ContoType, GenericProduct } from './genericProducts';
import { texts } from './texts';
import { useAnswers } from './useAnswers';

interface Held {
  current: BankAccount[];
  deposit: BankAccount[];
  requests: RequestInProgress[];
  /** Whether another current account can be asked for here. */
  offered: boolean;
}

type AccountProduct = GenericProduct<ContoType | 'REQUEST_IN_PROGRESS'>;

const entry = <Type extends ContoType>(type: Type, product: BankAccount, state: GenericProduct<Type>['state']) => ({
  type,
  id: `${type} ${product.dossierNumber}`,
  product,
  state,
});

/** Accounts in use, then those asked for, then the rest, and last the place of one to ask for. */
export function arrangeAccounts({ current, deposit, requests, offered }: Held): AccountProduct[] {
  const accounts = [
    ...current.map((account) => entry('C_COR', account, getBankAccountState(account))),
    ...deposit.map((account) => entry('C_DEP', account, getDepositAccountState(account))),
  ];
  return [
    ...arrange(accounts, requestEntries(requests), ({ state }) => (state === 'ACTIVE' ? -1 : 1)),
    ...(offered ? [entry('C_COR', noProduct, 'INACTIVE')] : []),
  ];
}

interface Movements {
  transactions: AccountMovementRow[];
  nextPage: string;
}

async function readPage(account: GenericProduct<ContoType>, pageKey?: string): Promise<Movements | undefined> {
  const asked = { ...account.product, deposit: account.type === 'C_DEP' };
  const [page, notBooked] = await Promise.all([
    findPagination(asked, pageKey),
    pageKey ? [] : getListaMovimentiBankAccountToCount(asked),
  ]);
  if (!page || !notBooked) return undefined;
  return {
    transactions: formatBDTransactionIntoBAU(page.transaction ?? [], notBooked, texts.notCounted, ''),
    nextPage: page.keyMovimentoCc ?? '',
  };
}

const hasMovements = ({ state }: GenericProduct<ContoType>) => state === 'ACTIVE' || state === 'CLOSED';

/** The customer's current and deposit accounts, with their movements as far as they have been asked for. */
export function useAccountProducts() {
  const current = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const deposit = useSelector(userSelectors.getDepositAccountLightVisibleFromUI);
  const currentRequests = useSelector(userSelectors.getBankAccountRequestsInProgress);
  const depositRequests = useSelector(userSelectors.getDepositAccountRequestsInProgress);
  const offered = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  const movements = useAnswers<Movements>();

  const requests = [...currentRequests, ...depositRequests];
  const genericContoProducts = arrangeAccounts({ current, deposit, requests, offered }).map((account) => ({
    ...account,
    ...movements.answers[account.id],
  }));

  /** Loads the latest movements, once; with `more` the page that follows those already there. */
  async function getAccountTransactions(account: GenericProduct<ContoType>, { more = false } = {}): Promise<void> {
    const pageKey = more ? account.nextPage : undefined;
    if (!hasMovements(account) || (more && !pageKey)) return;
    await movements.ask(account.id, () => readPage(account, pageKey), {
      again: more,
      join(page, before) {
        if (!more || !page || !before) return page;
        // The list may ask for a page again before it has been drawn with it.
        if (before.nextPage !== pageKey) return before;
        return { ...page, transactions: [...before.transactions, ...page.transactions] };
      },
    });
  }

  return { genericContoProducts, getAccountTransactions, resetAccounts: movements.renew };
}
