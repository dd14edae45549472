import { ScrollView, StyleSheet, View } from 'react-native';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ReadTogether } from '../../../Components/ReadTogether';
import { ZynPriceTag } from '../../../Components/ZynPriceTag';
import type { PriceLook } from '../../../Components/ZynPriceTag';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynTabs } from '../../../Components/ZynTabs';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { ApplicationStyles, Palette, Radius, Space } from '../../../Theme';
import { useCollapsingHeader } from '../../Movements/MovementList/HistoryHeader';
import { TransactionsList } from '../../Payments/OperationsList/TransactionsList';
import { useTolvenaIndexScreen } from './useTolvenaIndexScreen';

/**
 * Tolvena is the credit line of a current account: it pays for movements that the customer then pays back in
 * instalments.
 */
export function TolvenaIndexScreen({ route }: ScreenProps<'TolvenaIndex'>) {
  const screen = useTolvenaIndexScreen(route.params ?? {});
  const { home, amount, tab, tabs } = screen;
  const header = useCollapsingHeader({
    bigTitle: home.title,
    backButtonText: home.backButton,
    backNavigation: () => navigateBack(),
    withButtons: 'help',
  });
  return (
    <ZynSafeAreaColored>
      {header.bar}
      <ScrollView
        stickyHeaderIndices={[1]}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={header.onScroll}
        contentContainerStyle={styles.content}
      >
        <View style={styles.head}>
          {header.title}
          <View style={styles.column}>
            <HowItWorks light {...home.help} />
            <View style={styles.card}>
              <Sum label={home.available} cents={amount.available} look="max" />
              <View style={styles.sums}>
                <Sum label={home.total} cents={amount.total} />
                <Sum label={home.used} cents={amount.used} />
              </View>
            </View>
          </View>
        </View>
        <View style={styles.ground}>
          <View style={styles.tabs}>
            <View style={styles.column}>
              <ZynTabs greenType {...tabs} />
            </View>
          </View>
        </View>
        <View style={[styles.list, styles.column]}>
          {tab === 'instalable' ? <Instalable {...screen} /> : <Installed {...screen} />}
        </View>
      </ScrollView>
    </ZynSafeAreaColored>
  );
}

type Screen = ReturnType<typeof useTolvenaIndexScreen>;

function Instalable({ home, instalable, isBlocked, maxInstallmentsReached, payInInstalments }: Screen) {
  if (isBlocked) return null;
  return (
    <ReadState read={instalable} empty={maxInstallmentsReached ? home.emptyText3 : home.emptyText1}>
      {(list) => <TransactionsList type="TOLVENA_MOV_RATEIZZABILI" list={list} onLinkPress={payInInstalments} />}
    </ReadState>
  );
}

const Installed = ({ home, installed, openDetail, showTab }: Screen) => (
  <ReadState
    read={installed}
    empty={{ text: home.emptyText2, button: home.emptyButton, onPress: () => showTab('instalable') }}
  >
    {(list) => <TransactionsList type="TOLVENA_MOV_RATEIZZATI" list={list} onLinkPress={openDetail} />}
  </ReadState>
);

const Sum = ({ label, cents, look = 'medium' }: { label: string; cents: number; look?: PriceLook }) => (
  <ReadTogether style={styles.sum}>
    <ZynText as="caption">{label}</ZynText>
    <ZynPriceTag amount={cents} firstType={look} secondType={look === 'max' ? 'big' : 'small'} />
  </ReadTogether>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: Palette.surface.main },
  head: { paddingBottom: Space.huge, backgroundColor: Palette.header.backgroundColor },
  column: { ...ApplicationStyles.column, paddingHorizontal: Space.page },
  card: {
    gap: Space.medium,
    marginTop: Space.small,
    padding: Space.large,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  sums: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.large },
  sum: { flexGrow: 1 },
  ground: { backgroundColor: Palette.header.backgroundColor },
  tabs: {
    paddingTop: Space.huge,
    paddingBottom: Space.medium,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Palette.surface.main,
  },
  list: { paddingBottom: Space.huge },
});
