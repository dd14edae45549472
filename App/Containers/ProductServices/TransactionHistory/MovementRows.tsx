import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useListPaginationWithWoosmap } from '../../../Components/useListPaginationWithWoosmap';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import { font, Palette } from '../../../Theme';
import { MovementItem } from '../MovementItem';
import type { Movement } from '../MovementItem';
import { FixedHeader, useCollapsingHeader } from './HistoryHeader';
import type { MovementList } from './movementLists';

interface MovementRowsProps {
  list: MovementList;
  rows: Movement[];
  isLoadingList: boolean;
  failure?: object;
  retry: () => void;
  bigTitle: string;
  backButtonText: string;
  backNavigation: () => void;
  /** Scrolls away with the title. */
  header: ReactNode;
  /** Stays above the rows; without it there are none. */
  title: ReactElement | false;
  canPayInInstalments: boolean;
  openDetails: (movement: Movement) => void;
  goToChangeNextRate: (movement: Movement) => void;
}

/** The shops of these are asked for, and the rows come in pages. */
const namesShops = ({ product, repayment }: MovementList) => !repayment && (product === 'C_COR' || product === 'CA');

/** The screen's one list, from under its header on. */
export function MovementRows(props: MovementRowsProps) {
  const { list, isLoadingList, failure, title } = props;
  const rows = isLoadingList ? [] : props.rows;
  const paged = namesShops(list);
  const header = { ...props, withButtons: !list.repayment };
  const collapsing = useCollapsingHeader(header);
  const { width } = useWindowDimensions();
  const side = { marginHorizontal: width >= 768 ? 180 : 20 };

  const { flatListProps } = useListPaginationWithWoosmap({
    type: list.product,
    list: paged ? rows : [],
    listStickyHeaderElement: title || undefined,
    renderTransaction: (item) => (
      <View style={side}>
        <MovementItem
          item={item}
          // Instalments were paid in no shop.
          product={list.repayment ? 'PP' : list.product}
          canPayInInstalments={props.canPayInInstalments}
          onPress={list.repayment ? undefined : () => props.openDetails(item.transaction)}
          onModify={list.repayment ? undefined : () => props.goToChangeNextRate(item.transaction)}
        />
      </View>
    ),
  });
  return (
    <>
      {paged ? <FixedHeader {...header} /> : collapsing.bar}
      <FlatList
        {...flatListProps}
        data={paged || !title ? flatListProps.data : [null, ...rows]}
        onEndReached={paged ? flatListProps.onEndReached : undefined}
        onScroll={paged ? undefined : collapsing.onScroll}
        ListHeaderComponent={
          <View style={styles.head}>
            {!paged && collapsing.title}
            {props.header}
          </View>
        }
        ListFooterComponent={
          <View style={side}>
            {!title ? null : isLoadingList ? (
              <ZynListLoader />
            ) : failure ? (
              <Failed some={rows.length > 0} retry={props.retry} />
            ) : rows.length ? (
              paged && flatListProps.ListFooterComponent
            ) : (
              <Text style={styles.message}>Nessun movimento disponibile</Text>
            )}
          </View>
        }
        contentContainerStyle={styles.content}
      />
    </>
  );
}

const Failed = ({ some, retry }: { some: boolean; retry: () => void }) => (
  <View role="alert" style={styles.failed}>
    <Text style={styles.message}>Non è stato possibile caricare {some ? 'tutti ' : ''}i movimenti.</Text>
    <ZynButton buttonType="secondary" text="Riprova" onPress={retry} />
  </View>
);

const styles = StyleSheet.create({
  head: { backgroundColor: Palette.header.backgroundColor },
  content: { flexGrow: 1, paddingBottom: 80, backgroundColor: Palette.surface.main },
  message: { ...font('Regular', 14, 24), marginVertical: 24, textAlign: 'center', color: Palette.text.secondary },
  failed: { marginBottom: 24 },
});
