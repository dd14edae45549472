import type { AccountMovementRow } from '../../Models/movements';
import type { BankAccount } from '../../Models/products';
import { findPagination, getListaMovimentiBankAccountToCount, withCustomerNdg } from '../../Services/movements';
import { getIsServiceEnabled } from '../../Services/productServices';
import { useReadPages } from '../../Services/reads';
import type { Read } from '../../Services/reads';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getBankAccountState, getDepositAccountState } from '../../Utils/cardState';
import { formatBDTransactionIntoBAU } from '../../Utils/movementRows';
import type { RequestInProgress } from '../../Utils/productLookup';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { ContoType, GenericProduct } from './genericProducts';
import { texts } from './texts';

interface AccountLists {
  current: BankAccount[];
  deposit: BankAccount[];
  requests: RequestInProgress[];
  canRequestAccount: boolean;
}

type Account = GenericProduct<ContoType>;
type AccountProduct = Account | GenericProduct<'REQUEST_IN_PROGRESS'>;

const entry = <Type extends ContoType>(type: Type, product: BankAccount, state: GenericProduct<Type>['state']) => ({
  type,
  id: `${type} ${product.dossierNumber}`,
  product,
  state,
});

/**
 * Sorts active accounts first, then requested ones, then the rest. With `canRequestAccount`, a placeholder for a new
 * account comes last.
 */
function arrangeAccounts({ current, deposit, requests, canRequestAccount }: AccountLists): AccountProduct[] {
  const accounts = [
    ...current.map((account) => entry('C_COR', account, getBankAccountState(account))),
    ...deposit.map((account) => entry('C_DEP', account, getDepositAccountState(account))),
  ];
  return [
    ...arrange(accounts, requestEntries(requests), ({ state }) => (state === 'ACTIVE' ? -1 : 1)),
    ...(canRequestAccount ? [entry('C_COR', noProduct, 'INACTIVE')] : []),
  ];
}

export function useAccountProducts(): AccountProduct[] {
  const current = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const deposit = useSelector(userSelectors.getDepositAccountLightVisibleFromUI);
  const currentRequests = useSelector(userSelectors.getBankAccountRequestsInProgress);
  const depositRequests = useSelector(userSelectors.getDepositAccountRequestsInProgress);
  const canRequestAccount = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  return arrangeAccounts({ current, deposit, requests: [...currentRequests, ...depositRequests], canRequestAccount });
}

interface Page {
  transactions: AccountMovementRow[];
  /** The next page's key; empty after the last page. */
  nextPage: string;
}

async function readPage({ type, product }: Account, pageKey: string): Promise<Page | undefined> {
  if (!product.iban && !product.iban_enc) return { transactions: [], nextPage: '' };
  const account = withCustomerNdg(product, type === 'C_DEP');
  const [page, notBooked] = await Promise.all([
    findPagination(account, pageKey),
    pageKey ? [] : getListaMovimentiBankAccountToCount(account),
  ]);
  if (!page || !notBooked) return undefined;
  return {
    transactions: formatBDTransactionIntoBAU(page.transaction ?? [], notBooked, texts.notCounted, ''),
    nextPage: page.keyMovimentoCc ?? '',
  };
}

/** A product's latest movements. `showMore` exists only for accounts. */
export interface Movements<Row> extends Read<Row[]> {
  showMore?: () => Promise<unknown>;
}

/** An account's movements, newest first. Without an `account`, no request is sent. */
export function useAccountMovements(
  account: Account | undefined,
  onFail: (failure: unknown) => void,
): Movements<AccountMovementRow> {
  const read = useReadPages(
    ['accountMovements', account?.product.dossierNumber],
    async (pageKey: string) => account && readPage(account, pageKey),
    { first: '', next: ({ nextPage }) => nextPage || undefined, waits: !account, onFail },
  );
  return { ...read, data: read.data?.flatMap(({ transactions }) => transactions) };
}
