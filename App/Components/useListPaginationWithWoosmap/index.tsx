import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';
import { useDispatch } from 'react-redux';
import type { IdProduct } from '../../Models/products';
import { writeLog } from '../../Services/logging';
import { actions, useSelector } from '../../Store';
import { woosmapCacheSelectors } from '../../Store/woosmapCacheSlice';
import type { Merchant } from '../../Store/woosmapCacheSlice';
import { Space } from '../../Theme';
import { ZynListLoader } from '../ZynListLoader';
import { entryOf, getCacheKeyByProductType, getIsWoosmapEnableForTransaction, getMerchantBrand } from './merchants';
import type { ShopMovement } from './merchants';

export * from './merchants';

const PAGE = 10;
/** How long the end of the list doesn't ask again after an answer that brought nothing. */
const PATIENCE = 3000;

export interface PagedItem<Transaction> {
  transaction: Transaction;
  woosmapCacheKey?: string;
  /** The shop, once the bank has told its name. */
  woosmapEntry?: Merchant;
}

interface Pagination<Transaction> {
  type?: IdProduct;
  list?: Transaction[] | null;
  /** Asks for more movements, which arrive as a longer `list`. */
  getNextPage?: () => Promise<unknown>;
  renderTransaction(item: PagedItem<Transaction>): ReactElement;
  isLoadingList?: boolean;
  /** The first row, which stays at the top while the others scroll. */
  listStickyHeaderElement?: ReactElement;
}

/**
 * The same movements, perhaps with newer ones before them and older ones behind; they are told by the first and the last,
 * however long the list is.
 */
function continues<Transaction>(before: Transaction[], now: Transaction[]): boolean {
  const same = (one: Transaction | undefined, other: Transaction | undefined) =>
    JSON.stringify(one) === JSON.stringify(other);
  const start = now.findIndex((movement) => same(movement, before[0]));
  return !before.length || (start >= 0 && same(now[start + before.length - 1], before.at(-1)));
}

const log = (error: unknown) => writeLog('ERROR', 'useListPaginationWithWoosmap:error', error);

/**
 * Shows a list of movements page by page. The shops of a page are asked for before it shows, each once a session; where
 * the bank doesn't know them, the movement's own text stands.
 *
 * `flatListProps` are for a `FlatList` that scrolls by itself: inside another scroll view it would draw every row.
 */
export function useListPaginationWithWoosmap<Transaction extends ShopMovement>(options: Pagination<Transaction>) {
  const { type, getNextPage, renderTransaction, isLoadingList, listStickyHeaderElement } = options;
  const list = options.list ?? [];
  const dispatch = useDispatch();
  const cache = useSelector(woosmapCacheSelectors.getWoosmapCache);

  // Pages: how many the customer sees, how many he has asked for by scrolling.
  const [shown, setShown] = useState(0);
  const [wanted, setWanted] = useState(1);
  const [current, setCurrent] = useState({ list: options.list, generation: 0 });
  if (current.list !== options.list) {
    const more = continues(current.list ?? [], list);
    const seen = more ? shown : 0;
    setCurrent({ list: options.list, generation: current.generation + (more ? 0 : 1) });
    setShown(seen);
    // What has just come shows at once; for the next ones the customer scrolls.
    setWanted(list.length && list.length <= seen * PAGE ? seen : seen + 1);
  }
  const hidden = list.length > shown * PAGE;
  const isLoadingPage = shown < wanted && (hidden || !!getNextPage);

  const lookUp = useEffectEvent(async () => {
    const unknown = list.slice(shown * PAGE, (shown + 1) * PAGE).flatMap((transaction) => {
      const key = getCacheKeyByProductType(type, transaction);
      return key && !entryOf(cache, key) && getIsWoosmapEnableForTransaction(type, transaction) ? [key] : [];
    });
    if (unknown.length) dispatch(actions.setCacheEntries(await getMerchantBrand(unknown)));
  });
  const askForMore = useEffectEvent(async () => getNextPage?.());

  const lastInVain = useRef(-PATIENCE);
  useEffect(() => {
    if (!isLoadingPage) return;
    let awaited = true;
    const step = hidden ? lookUp() : askForMore();
    void step.catch(log).then(() => {
      if (!awaited) return;
      if (hidden) return setShown(shown + 1);
      lastInVain.current = Date.now();
      setWanted(shown);
    });
    return () => {
      awaited = false;
    };
  }, [isLoadingPage, hidden, shown, type, current.generation]);

  // The loader comes and goes at the end, and each time the list reports the end anew.
  function onEndReached() {
    if (isLoadingPage || (!hidden && Date.now() - lastInVain.current < PATIENCE)) return;
    if (hidden || getNextPage) setWanted(shown + 1);
  }

  const header = listStickyHeaderElement ? [null] : [];
  const flatListProps = {
    data: [...header, ...list.slice(0, shown * PAGE)],
    renderItem: ({ item }) => {
      if (!item) return listStickyHeaderElement ?? null;
      const key = getCacheKeyByProductType(type, item);
      return <Row transaction={item} cacheKey={key} entry={entryOf(cache, key)} render={renderTransaction} />;
    },
    keyExtractor: (item, index) => (item ? String(item.operationNumber ?? `row ${index}`) : 'header'),
    onEndReached,
    onEndReachedThreshold: 0.2,
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
    ListHeaderComponent: <View />,
    ListFooterComponent: isLoadingList || isLoadingPage ? <ZynListLoader style={styles.loader} /> : null,
    // The list counts its header slot before the rows.
    stickyHeaderIndices: listStickyHeaderElement ? [1] : undefined,
    // Two heights above and below: with the usual ten a browser holds so many rows that it stutters.
    windowSize: 5,
  } satisfies Partial<FlatListProps<Transaction | null>>;
  return { flatListProps };
}

interface RowProps {
  transaction: unknown;
  cacheKey?: string;
  entry?: Merchant;
  render(item: PagedItem<unknown>): ReactElement;
}

// The list draws all its rows anew whenever it moves on; only `memo` keeps those that stay the same from it.
const Row = memo(function Row({ transaction, cacheKey, entry, render }: RowProps) {
  return render({ transaction, woosmapCacheKey: cacheKey, woosmapEntry: entry });
});

const styles = StyleSheet.create({
  loader: { marginHorizontal: Space.page, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
