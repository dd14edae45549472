import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ReadState } from '../../../Components/ReadState';
import { TextLink } from '../../../Components/TextLink';
import { useListPaginationWithWoosmap } from '../../../Components/useListPaginationWithWoosmap';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Space } from '../../../Theme';
import { texts as productTexts } from '../../Products/texts';
import { MovementItem } from '../MovementItem';
import type { Movement } from '../MovementItem';
import { FixedHeader, useCollapsingHeader } from './HistoryHeader';
import type { MovementList } from './movementLists';

interface MovementRowsProps {
  list: MovementList;
  rows: Movement[];
  isLoadingList: boolean;
  hasFailed: boolean;
  retry: () => void;
  bigTitle: string;
  backButtonText: string;
  backNavigation: () => void;
  /** Scrolls away with the title. */
  header: ReactNode;
  /** Stays above the rows. */
  title: ReactElement;
  /** The bank shows the rows to this customer. */
  isListed: boolean;
  canPayInInstalments: boolean;
  openDetails: (movement: Movement) => void;
  goToChangeNextRate: (movement: Movement) => void;
  /** How much of the lower edge something pinned lies over. */
  covered: number;
}

/** The shops of these are asked for, and the rows come in pages. */
const namesShops = ({ product, repayment }: MovementList) => !repayment && (product === 'C_COR' || product === 'CA');

/** The screen's one list, from under its header on. */
export function MovementRows(props: MovementRowsProps) {
  const { list, isLoadingList, hasFailed, retry, title, isListed, covered } = props;
  const rows = isLoadingList || !isListed ? [] : props.rows;
  const paged = namesShops(list);
  const header = { ...props, withButtons: !list.repayment };
  const collapsing = useCollapsingHeader(header);
  const { width } = useWindowDimensions();
  const side = { flexGrow: 1, marginHorizontal: width >= 768 ? 180 : 20 };

  const { flatListProps } = useListPaginationWithWoosmap({
    type: list.product,
    list: paged ? rows : [],
    listStickyHeaderElement: title,
    covered,
    renderTransaction: (item) => (
      <View style={side}>
        <MovementItem
          item={item}
          // Instalments were paid in no shop.
          product={list.repayment ? 'PP' : list.product}
          canPayInInstalments={props.canPayInInstalments}
          onPress={list.repayment ? undefined : () => props.openDetails(item.transaction)}
          // A credit card's uses say so on their own page.
          onModify={
            list.repayment || list.product === 'CA' ? undefined : () => props.goToChangeNextRate(item.transaction)
          }
        />
      </View>
    ),
  });
  return (
    <>
      {paged ? <FixedHeader {...header} /> : collapsing.bar}
      <FlatList
        {...flatListProps}
        data={paged ? flatListProps.data : [null, ...rows]}
        onEndReached={paged ? flatListProps.onEndReached : undefined}
        onScroll={paged ? undefined : collapsing.onScroll}
        ListHeaderComponent={
          <View style={styles.head}>
            {!paged && collapsing.title}
            {props.header}
            {/* Who looks here for what they have just paid must not think that nothing was. */}
            {hasFailed && rows.length > 0 && (
              <View role="alert" style={styles.lost}>
                <ZynText style={styles.lostText}>{productTexts.someLost}</ZynText>
                <TextLink light text="Riprova" onPress={retry} />
              </View>
            )}
          </View>
        }
        ListFooterComponent={
          <View style={side}>
            {isListed && (
              <ReadState
                read={{
                  isLoading: isLoadingList,
                  failure: hasFailed,
                  retry,
                  data: hasFailed && !rows.length ? undefined : rows,
                }}
                empty={productTexts.noMovements}
                failureText={productTexts.lostMovements}
              >
                {() => paged && flatListProps.ListFooterComponent}
              </ReadState>
            )}
          </View>
        }
        contentContainerStyle={[styles.content, { paddingBottom: covered }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: Palette.header.backgroundColor },
  lost: { paddingBottom: Space.medium, marginHorizontal: Space.page },
  lostText: { color: Palette.text.onColor },
  content: { flexGrow: 1, backgroundColor: Palette.surface.main },
});
