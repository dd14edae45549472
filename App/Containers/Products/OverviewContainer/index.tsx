import { useImperativeHandle, useRef } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { Animated, FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { GradientShadow } from '../../../Components/GradientShadow';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { useListPaginationWithWoosmap } from '../../../Components/useListPaginationWithWoosmap';
import type { PagedItem, ShopMovement } from '../../../Components/useListPaginationWithWoosmap';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import type { IdProduct } from '../../../Models/products';
import { font, Palette } from '../../../Theme';
import { texts } from '../texts';
import { useParallax } from './useParallax';

export interface OverviewHandle {
  scrollToTop(): void;
}

interface OverviewContainerProps<Movement> {
  headerTitle: string;
  /** Switches between the lists of products. */
  tabNode?: ReactNode;
  carouselNode: ReactNode;
  /** What can be done with the product that shows. */
  operationsNode?: ReactNode;
  /** The product's latest movements; without them there is no section for them. */
  transactions?: Movement[];
  getNextPage?: () => Promise<unknown>;
  transactionType?: IdProduct;
  renderTransaction: (item: PagedItem<Movement>) => ReactElement;
  isLoadingList?: boolean;
  /** The movements did not come, and this asks for them again. */
  onRetry?: () => void;
  onShowAllTransactionsPress?: () => void;
  otherContent?: ReactNode;
  ref?: Ref<OverviewHandle>;
}

/** The frame of the home's product tabs: one product at a time, with everything about it below. */
export function OverviewContainer<Movement extends ShopMovement>(props: OverviewContainerProps<Movement>) {
  const { tabNode, transactions, isLoadingList = false, onShowAllTransactionsPress } = props;
  const { width } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  useImperativeHandle(props.ref, () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }) }));
  const parallax = useParallax();
  const { flatListProps } = useListPaginationWithWoosmap({
    type: props.transactionType,
    list: transactions,
    getNextPage: props.getNextPage,
    renderTransaction: (item) => <View style={styles.movement}>{props.renderTransaction(item)}</View>,
    isLoadingList,
    listStickyHeaderElement: (
      <View style={styles.heading}>
        {transactions && <Movements {...props} />}
        {props.otherContent && <View style={styles.other}>{props.otherContent}</View>}
      </View>
    ),
  });

  return (
    <ZynSafeAreaColored>
      <View style={styles.header}>
        <Text role="heading" style={[styles.title, width < 360 && styles.titleNarrow]}>
          {props.headerTitle}
        </Text>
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
              <View style={transactions?.length ? styles.roomForButton : styles.room} />
            </>
          }
        />
        {!!transactions?.length && (
          <Animated.View pointerEvents="box-none" style={[styles.showAll, parallax.showAll]}>
            <GradientShadow style={StyleSheet.absoluteFill} />
            <View style={styles.underButton} />
            <ZynButton buttonType="primary" text={texts.showAllButton} onPress={onShowAllTransactionsPress} />
          </Animated.View>
        )}
      </View>
    </ZynSafeAreaColored>
  );
}

type MovementsProps = Pick<
  OverviewContainerProps<unknown>,
  'transactions' | 'isLoadingList' | 'onRetry' | 'onShowAllTransactionsPress'
>;

function Movements({ transactions = [], isLoadingList, onRetry, onShowAllTransactionsPress }: MovementsProps) {
  return (
    <>
      <CarouselTitle title={texts.transactions} showBtn btnTitle={texts.showAll} onPress={onShowAllTransactionsPress} />
      {onRetry && !isLoadingList ? (
        <View style={styles.failed}>
          <Text style={styles.text}>Non è stato possibile caricare i movimenti.</Text>
          <ZynButton buttonType="secondary" text="Riprova" onPress={onRetry} />
        </View>
      ) : (
        !isLoadingList && transactions.length === 0 && <Text style={styles.text}>Nessun movimento disponibile</Text>
      )}
    </>
  );
}

const RADIUS = 20;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 16,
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
  tab: { marginHorizontal: 20, paddingBottom: 16 },
  carousel: { minHeight: 164 },
  heading: {
    paddingTop: 4,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    backgroundColor: Palette.surface.main,
  },
  movement: { marginHorizontal: 20 },
  failed: { gap: 8, marginHorizontal: 20 },
  text: { ...font('Regular', 14, 24), marginTop: 24, textAlign: 'center', color: Palette.text.secondary },
  other: { marginTop: 16, marginHorizontal: 20 },
  room: { height: 44 },
  roomForButton: { height: 140 },
  // Rows end at the button, not somewhere below it.
  underButton: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 64,
    backgroundColor: Palette.surface.main,
  },
  showAll: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 24,
    paddingBottom: 40,
    paddingHorizontal: 20,
  },
});
