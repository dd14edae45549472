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
import { scrollPadding } from '../scrollPadding';
import { ZynListLoader } from '../ZynListLoader';
import { entryOf, getCacheKeyByProductType, getIsWoosmapEnableForTransaction, getMerchantBrand } from './merchants';
import type { MerchantCache, ShopMovement } from './merchants';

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
  /** How much of the list's end lies under something pinned. */
  covered?: number;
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

/** Asks for the shops of the movements that show, each once. Nobody waits for them. */
function useShops(type: IdProduct | undefined, shown: ShopMovement[], cache: MerchantCache): void {
  const dispatch = useDispatch();
  const asked = useRef(new Set<string>());
  const lookUp = useEffectEvent(async () => {
    const unknown = shown.flatMap((movement) => {
      const key = getCacheKeyByProductType(type, movement);
      const isDue = key && !asked.current.has(key) && !entryOf(cache, key);
      return isDue && getIsWoosmapEnableForTransaction(type, movement) ? [key] : [];
    });
    if (unknown.length === 0) return;
    for (const key of unknown) asked.current.add(key);
    dispatch(actions.setCacheEntries(await getMerchantBrand(unknown)));
  });
  const [first, last] = [shown[0], shown.at(-1)];
  useEffect(() => void lookUp().catch(log), [type, shown.length, first, last]);
}

/**
 * Shows a list of movements page by page. The names and logos of the shops come into the rows when the bank has told them;
 * where it doesn't know them, the movement's own text stands.
 *
 * `flatListProps` are for a `FlatList` that scrolls by itself: inside another scroll view it would draw every row.
 */
export function useListPaginationWithWoosmap<Transaction extends ShopMovement>(options: Pagination<Transaction>) {
  const { type, getNextPage, renderTransaction, isLoadingList, listStickyHeaderElement } = options;
  const list = options.list ?? [];
  const cache = useSelector(woosmapCacheSelectors.getWoosmapCache);

  const [pages, setPages] = useState(1);
  const [known, setKnown] = useState(options.list);
  if (known !== options.list) {
    const before = known ?? [];
    setKnown(options.list);
    if (!continues(before, list)) setPages(1);
    // Whoever has come to the end sees at once what has arrived; for the rest the customer scrolls.
    else if (before.length > 0 && before.length <= pages * PAGE && list.length > before.length) setPages(pages + 1);
  }
  const shown = list.slice(0, pages * PAGE);
  useShops(type, shown, cache);

  const [isAsking, setIsAsking] = useState(false);
  const inVain = useRef({ length: -1, at: 0 });
  // The loader comes and goes at the end, and each time the list reports the end anew.
  function onEndReached() {
    if (list.length > shown.length) return setPages(pages + 1);
    const { length, at } = inVain.current;
    if (!getNextPage || isAsking || (length === list.length && Date.now() - at < PATIENCE)) return;
    setIsAsking(true);
    void getNextPage()
      .catch(log)
      .then(() => {
        inVain.current = { length: list.length, at: Date.now() };
        setIsAsking(false);
      });
  }

  const header = listStickyHeaderElement ? [null] : [];
  const [headerHeight, setHeaderHeight] = useState(0);
  const flatListProps = {
    data: [...header, ...shown],
    renderItem: ({ item }) => {
      if (!item) {
        return (
          <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
            {listStickyHeaderElement}
          </View>
        );
      }
      const key = getCacheKeyByProductType(type, item);
      return <Row transaction={item} cacheKey={key} entry={entryOf(cache, key)} render={renderTransaction} />;
    },
    keyExtractor: (item, index) => (item ? String(item.operationNumber ?? `row ${index}`) : 'header'),
    onEndReached,
    onEndReachedThreshold: 0.2,
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
    ListHeaderComponent: <View />,
    ListFooterComponent: isLoadingList || isAsking ? <ZynListLoader style={styles.loader} /> : null,
    // The list counts its header slot before the rows.
    stickyHeaderIndices: listStickyHeaderElement ? [1] : undefined,
    // Two heights above and below: with the usual ten a browser holds so many rows that it stutters.
    windowSize: 5,
    style: scrollPadding(options.covered, headerHeight),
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
  // A shop's own name is often shorter than what the terminal wrote: the rows below stay where they are.
  const [height, setHeight] = useState(0);
  return (
    <View
      onLayout={cacheKey && !entry ? ({ nativeEvent }) => setHeight(nativeEvent.layout.height) : undefined}
      style={{ minHeight: height }}
    >
      {render({ transaction, woosmapCacheKey: cacheKey, woosmapEntry: entry })}
    </View>
  );
});

const styles = StyleSheet.create({
  loader: { marginHorizontal: Space.page, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
