import { useImperativeHandle, useRef } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { Animated, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { PinnedGround } from '../../../Components/PinnedGround';
import { ReadState } from '../../../Components/ReadState';
import { useListPaginationWithWoosmap } from '../../../Components/useListPaginationWithWoosmap';
import type { PagedItem, ShopMovement } from '../../../Components/useListPaginationWithWoosmap';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { IdProduct } from '../../../Models/products';
import { font, Palette, Space } from '../../../Theme';
import { texts } from '../texts';
import type { Movements } from '../useAccountProducts';
import { useParallax } from './useParallax';

export interface OverviewHandle {
  scrollToTop(): void;
}

interface OverviewContainerProps<Movement> {
  headerTitle: string;
  tabNode?: ReactNode;
  carouselNode: ReactNode;
  operationsNode?: ReactNode;
  /** The product's latest movements. Undefined hides the whole section. */
  movements?: Movements<Movement>;
  transactionType?: IdProduct;
  renderTransaction: (item: PagedItem<Movement>) => ReactElement;
  onShowAllTransactionsPress?: () => void;
  otherContent?: ReactNode;
  ref?: Ref<OverviewHandle>;
}

/** The layout of the home's product tabs: product cards to swipe through, with services and movements below. */
export function OverviewContainer<Movement extends ShopMovement>(props: OverviewContainerProps<Movement>) {
  const { tabNode, movements, onShowAllTransactionsPress } = props;
  const hasMovements = !!movements?.data?.length;
  const { width } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  useImperativeHandle(props.ref, () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }) }));
  const parallax = useParallax();
  const { flatListProps } = useListPaginationWithWoosmap({
    type: props.transactionType,
    list: movements?.data,
    getNextPage: movements?.showMore,
    covered: hasMovements ? ROOM_FOR_BUTTON : 0,
    renderTransaction: (item) => <View style={styles.movement}>{props.renderTransaction(item)}</View>,
    listStickyHeaderElement: (
      <View style={styles.heading}>
        {movements && (
          <>
            <CarouselTitle
              title={texts.transactions}
              showBtn
              btnTitle={texts.showAll}
              onPress={onShowAllTransactionsPress}
            />
            <ReadState
              read={movements}
              empty={texts.noMovements}
              failureText={texts.lostMovements}
              // The failed request may also be one for older movements.
              outdatedText={texts.someLost}
              noticeStyle={styles.side}
              skeleton={<ZynListLoader style={styles.side} />}
            >
              {() => null}
            </ReadState>
          </>
        )}
        {props.otherContent && <View style={styles.other}>{props.otherContent}</View>}
      </View>
    ),
  });

  return (
    <ZynSafeAreaColored>
      <View style={styles.header}>
        <ZynText role="heading" style={[styles.title, width < 360 && styles.titleNarrow]}>
          {props.headerTitle}
        </ZynText>
        <HomeHeaderButtons />
      </View>
      <View style={styles.body}>
        <Animated.View style={[styles.sheet, parallax.sheet]} />
        <FlatList
          {...flatListProps}
          ref={list}
          renderScrollComponent={parallax.renderScrollComponent}
          ListHeaderComponent={
            <>
              {tabNode && (
                <Animated.View onLayout={parallax.onTabLayout} style={[styles.tab, parallax.tab]}>
                  {tabNode}
                </Animated.View>
              )}
              <View onLayout={parallax.onCarouselLayout} style={styles.carousel}>
                {props.carouselNode}
              </View>
              {props.operationsNode}
            </>
          }
          ListFooterComponent={
            <>
              {flatListProps.ListFooterComponent}
              <View style={hasMovements ? styles.roomForButton : styles.room} />
            </>
          }
        />
        {hasMovements && (
          <Animated.View pointerEvents="box-none" style={[styles.showAll, parallax.showAll]}>
            <PinnedGround />
            <ZynButton buttonType="primary" text={texts.showAllButton} onPress={onShowAllTransactionsPress} />
          </Animated.View>
        )}
      </View>
    </ZynSafeAreaColored>
  );
}

const RADIUS = 20;
const ROOM_FOR_BUTTON = 140;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.medium,
    paddingHorizontal: Space.page,
    paddingTop: Space.medium,
    paddingBottom: Space.large,
  },
  title: { ...font('Bold', 24, 32), flexShrink: 1, color: Palette.text.onColor },
  titleNarrow: font('Bold', 18, 32),
  body: { flex: 1, overflow: 'hidden' },
  sheet: {
    position: 'absolute',
    inset: 0,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    backgroundColor: Palette.surface.main,
  },
  tab: { marginHorizontal: Space.page, paddingBottom: Space.large },
  carousel: { minHeight: 164 },
  heading: {
    paddingTop: Space.tiny,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    backgroundColor: Palette.surface.main,
  },
  movement: { flexGrow: 1, marginHorizontal: Space.page },
  side: { marginHorizontal: Space.page },
  other: { marginTop: Space.large, marginHorizontal: Space.page },
  room: { height: 44 },
  roomForButton: { height: ROOM_FOR_BUTTON },
  showAll: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: Space.huge,
    paddingBottom: 40,
    paddingHorizontal: Space.page,
  },
});
