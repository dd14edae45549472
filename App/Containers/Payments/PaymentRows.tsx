import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ReadState } from '../../Components/ReadState';
import { TextLink } from '../../Components/TextLink';
import { ZynList } from '../../Components/ZynList';
import type { Read } from '../../Services/reads';
import { ApplicationStyles, Palette, Space } from '../../Theme';
import type { Records, TransactionType } from '../ProductServices/OperationsList/records';
import { isPressable, rows } from '../ProductServices/OperationsList/rows';
import { TransactionsListHeader } from '../ProductServices/OperationsList/TransactionsListHeader';
import { useTransactionsListHeader } from '../ProductServices/OperationsList/useTransactionsListHeader';
import { Notice } from './Notice';
import { commonAccount } from './payingAccounts';

/** One list of payments among those of a screen. */
export interface PaymentTab<Kind extends TransactionType> {
  /** In the bar of tabs. */
  label: string;
  /** Above the rows, with the ways to narrow them down and to take them along. Without it there is only the list. */
  title?: string;
  type: Kind;
  read: Read<Records[Kind][]>;
  hasFilter?: boolean;
  /** Phone operators to filter by. */
  operators?: string[];
  onOpen?: (record: Records[Kind]) => void;
  /** What the customer reads when there are none. */
  empty: string;
  /** Says what can't be read just now, while the rest shows. */
  unread?: string;
  /** The account that all of them are of: exports name it. */
  dossierNumber?: string;
  /** The customer's own name, for transfers between their accounts. */
  name?: string;
  /** The customer turns to it: what only this tab needs is read from then on. */
  onShow?: () => void;
}

/** A tab of any kind: what it lists and what its functions take are of the same one. */
export type AnyPaymentTab = { [Kind in TransactionType]: PaymentTab<Kind> }[TransactionType];

/** A payment that the customer has begun, by the list that it will stand in. */
export interface Begun {
  type: TransactionType;
}

/** Which of a screen's lists shows; `all` is for the bar of tabs. Whoever comes back from a payment finds it there. */
export function useTabs(all: [AnyPaymentTab, ...AnyPaymentTab[]], begun?: Begun) {
  const [selectedIndex, setSelected] = useState(0);
  const setSelectedIndex = (index: number) => {
    setSelected(index);
    all[index]?.onShow?.();
  };
  const placeOf = (one: Begun) => all.findIndex(({ type }) => type === one.type);
  const [shown, setShown] = useState<Begun>();
  if (begun !== shown) {
    setShown(begun);
    if (begun) setSelected(placeOf(begun));
  }
  const tellOf = useEffectEvent((one: Begun) => all[placeOf(one)]?.onShow?.());
  useEffect(() => {
    if (begun) tellOf(begun);
  }, [begun]);
  return { tab: all[selectedIndex] ?? all[0], bar: { items: all, selectedIndex, setSelectedIndex } };
}

const OUTDATED = 'Questo elenco potrebbe non essere aggiornato: non siamo riusciti a caricarlo di nuovo.';

interface PaymentRowsProps {
  tab: AnyPaymentTab;
  /** Scrolls away above the rows. */
  head?: ReactNode;
  /** Stays above them, where the tab has no title of its own. */
  heading?: ReactNode;
}

/** The rows of one tab, with the ways to narrow them down and to take them along. */
export function PaymentRows({ tab, head, heading }: PaymentRowsProps) {
  const {
    type,
    title,
    read,
    hasFilter = false,
    operators,
    onOpen,
    empty,
    unread,
    dossierNumber,
    name,
  } = tab as PaymentTab<'GIROCONTO'>;
  const operations = useTransactionsListHeader({
    type,
    transactions: read.data,
    dossierNumber,
    rivedoOperatorsList: operators,
  });
  const list = operations.list ?? [];
  const isHeaded = !!title || !!heading;
  // Who looks here for a payment, and doesn't find it, would make it again.
  const gap = unread ?? (read.data && read.failure ? OUTDATED : undefined);
  const top = (head || gap) && (
    <View style={styles.column}>
      {head}
      {gap && (
        <View role="alert" style={styles.gap}>
          <Notice text={gap} />
          <TextLink text="Riprova" onPress={read.retry} />
        </View>
      )}
    </View>
  );
  return (
    <FlatList
      // The first row is the list's own header, which stays at the top.
      data={isHeaded ? [undefined, ...list] : list}
      stickyHeaderIndices={isHeaded ? [top ? 1 : 0] : undefined}
      keyExtractor={(_, index) => String(index)}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={top || undefined}
      renderItem={({ item }) =>
        item ? (
          <View style={styles.column}>
            <ZynList
              {...rows[type](item, { name })}
              onPressElement={onOpen && isPressable(type) ? () => onOpen(item) : undefined}
            />
          </View>
        ) : (
          <View style={styles.ground}>
            <View style={styles.column}>
              {title ? (
                <TransactionsListHeader
                  {...operations}
                  // Those of one account may be all that the filters have left.
                  dossierNumber={dossierNumber ?? commonAccount(list)}
                  title={title}
                  showFilterIcon={hasFilter}
                  // A file is dated today, and must not hold what is older.
                  showDownloadIcon={!read.isRefreshing && !read.failure}
                  filledIcons
                />
              ) : (
                heading
              )}
            </View>
          </View>
        )
      }
      ListFooterComponent={
        list.length === 0 ? (
          <View style={styles.column}>
            <ReadState
              read={{ ...read, data: operations.list }}
              empty={read.data?.length ? 'Nessun risultato con questi filtri.' : empty}
            >
              {() => null}
            </ReadState>
          </View>
        ) : undefined
      }
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  column: { ...ApplicationStyles.column, paddingHorizontal: Space.page },
  gap: { marginVertical: Space.large },
  ground: { backgroundColor: Palette.surface.main },
  content: { paddingBottom: Space.huge },
});
