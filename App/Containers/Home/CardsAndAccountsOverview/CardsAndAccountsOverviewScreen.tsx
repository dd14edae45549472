import { StyleSheet, Text, View } from 'react-native';
import { OverviewSmallCard } from '../../../Components/OverviewSmallCard';
import type { PagedItem } from '../../../Components/useListPaginationWithWoosmap';
import { ZynAdvertisingButton } from '../../../Components/ZynAdvertisingButton';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynTabs } from '../../../Components/ZynTabs';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { useSelector } from '../../../Store';
import { homepageTexts } from '../../../Store/texts/homepage';
import { userSelectors } from '../../../Store/userSelectors';
import { font, Palette } from '../../../Theme';
import { MovementItem } from '../../Products/MovementItem';
import type { Movement } from '../../Products/MovementItem';
import { OverviewContainer } from '../../Products/OverviewContainer';
import { flagsOf } from '../../Products/TransactionDetail/productFlags';
import { changeRepayment } from '../../Products/TransactionHistory/cardUse';
import { OverviewCard } from './OverviewCard';
import { Panel, panelFor } from './Panel';
import { shortcutsFor } from './shortcuts';
import type { OverviewProduct } from './useSelection';
import { useCardsAndAccountsOverviewScreen } from './useCardsAndAccountsOverviewScreen';

const texts = homepageTexts.cardsAndAccounts;

/** Accounts and cards one by one, each with what can be done with it and its latest movements. */
export function CardsAndAccountsOverviewScreen() {
  const overview = useCardsAndAccountsOverviewScreen();
  const { products, selected, counters, canPayInInstalments } = overview;
  const { getEnabledServices } = useProductServices();
  const agreement = useSelector(userSelectors.getAgreement);
  const rows = selected ? shortcutsFor(selected, { ...overview, getEnabledServices, agreement }) : [];
  const panel = selected && panelFor(selected, overview.texts);
  const account = selected?.type === 'C_COR' ? selected.product.dossierNumber : undefined;

  return (
    <OverviewContainer
      ref={overview.container}
      headerTitle={texts.title}
      tabNode={
        <ZynTabs
          items={[
            { label: texts.accountsTab, counter: counters.accounts },
            { label: texts.cardsTab, counter: counters.cards },
          ]}
          selectedIndex={overview.tab}
          setSelectedIndex={overview.setTab}
        />
      }
      carouselNode={
        products.length ? (
          <ZynCarousel
            key={overview.stripKey}
            itemMarginHorizontal
            firstItem={overview.index}
            onItemIndexChange={overview.select}
            items={products.map((product) => (
              <View key={product.id} style={styles.slide}>
                <OverviewCard product={product} />
              </View>
            ))}
          />
        ) : (
          <Text style={styles.empty}>Nessun prodotto disponibile</Text>
        )
      }
      operationsNode={
        <View style={styles.operations}>
          {!!account && (
            <ZynAdvertisingButton
              title="Impronta ecologica"
              text="Scopri qual è il tuo impatto sull'ambiente."
              icon="icon-bio"
              onPress={() => navigate('SustainableLifestyle', { numeroPratica: account })}
            />
          )}
          {rows.map((row, index) => (
            <OverviewSmallCard key={index} {...row} />
          ))}
        </View>
      }
      transactions={overview.transactions}
      transactionType={selected?.type === 'REQUEST_IN_PROGRESS' ? undefined : selected?.type}
      isLoadingList={overview.isLoadingList}
      getNextPage={overview.getNextPage}
      onRetry={overview.retry}
      onShowAllTransactionsPress={overview.showAllTransactions}
      renderTransaction={(item) => <Row item={item} product={selected} canPayInInstalments={canPayInInstalments} />}
      otherContent={panel && <Panel {...panel} />}
    />
  );
}

interface RowProps {
  item: PagedItem<Movement>;
  product?: OverviewProduct;
  canPayInInstalments: boolean;
}

function Row({ item, product, canPayInInstalments }: RowProps) {
  if (!product || product.type === 'REQUEST_IN_PROGRESS') return null;
  const { type } = product;
  const { dossierNumber } = product.product;
  const scadenza = 'expirationDate' in product.product ? product.product.expirationDate : undefined;
  const { transaction: movement } = item;
  return (
    <MovementItem
      item={item}
      product={type}
      canPayInInstalments={canPayInInstalments}
      onPress={() => navigate('TransactionDetails', { props: { movement, dossierNumber, scadenza, ...flagsOf(type) } })}
      onModify={() => void changeRepayment({ use: movement, dossierNumber, scadenza })}
    />
  );
}

const styles = StyleSheet.create({
  slide: { paddingHorizontal: 6 },
  operations: { marginHorizontal: 20, marginBottom: 16 },
  empty: { ...font('Regular', 14, 24), marginTop: 64, textAlign: 'center', color: Palette.text.onColor },
});
