import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '../../Components/EmptyState';
import { HomeHeaderButtons } from '../../Components/HomeHeaderButtons';
import { ZynCard } from '../../Components/ZynCard';
import { ZynContainer } from '../../Components/ZynContainer';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynIcon } from '../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import { ZynTabs } from '../../Components/ZynTabs';
import type { IdProduct } from '../../Models/products';
import { PromotionsTab, useHomeParams, useOnHomeTab } from '../../Services/homeTabs';
import { useProductServices } from '../../Services/productServices';
import type { PageName } from '../../Services/tracking';
import { actions, store, useSelector } from '../../Store';
import { Space } from '../../Theme';
import { PromotionButton } from './PromotionButton';
import { useProductRequests } from './useProductRequests';
import { usePromotions } from './usePromotions';

const show = (tab: number) => void store.dispatch(actions.setPromotionsTabSelectedTab(tab));

/** The open tab. Links to this screen can choose the tab: that choice is applied once and then cleared. */
function useTab() {
  const { params, setParams } = useHomeParams();
  const isAsked = params.menuScreen === 'PROMOTIONS' && !params.goToTab;
  const wanted = useOnHomeTab('menu', isAsked ? params.initialSelectedTab : undefined);
  const follow = useEffectEvent((tab: number) => {
    show(tab);
    setParams({ initialSelectedTab: undefined });
  });
  useEffect(() => {
    if (wanted !== undefined) follow(wanted);
  }, [wanted]);
  return useSelector((state) => state.home.promotionsOverviewSelectedTab);
}

const names = {
  PP: 'prestito',
  CQS: 'cessioneDelQuinto',
  CA: 'cartaDiCredito',
  C_COR: 'contoCorrente',
  C_DEP: 'contoDeposito',
  ASS: 'assicurazioni',
  POLIZ_LIB: 'polizzaLibera',
} as const satisfies Partial<Record<IdProduct, string>>;

/** The analytics page for an offer or product of this type. */
function pageOf(list: 'promozioni' | 'prodotti', type?: IdProduct): PageName {
  const found = Object.entries(names).find(([kind]) => kind === type);
  return found ? `homebanking.perTe.${list}.${found[1]}` : `homebanking.perTe.${list}`;
}

export function PromotionOverviewScreen() {
  const areProductsOffered = useProductServices().getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI');
  const selected = useTab();
  const tab = areProductsOffered ? selected : PromotionsTab.PROMOZIONI;
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle="Per te"
        subTitle={areProductsOffered ? undefined : 'Promozioni'}
        rightElement1={<HomeHeaderButtons />}
      >
        {areProductsOffered && (
          <ZynTabs
            items={[{ label: 'Promozioni' }, { label: 'Prodotti' }]}
            selectedIndex={tab}
            setSelectedIndex={show}
          />
        )}
      </ZynHeader>
      <ZynContainer key={tab} style={styles.page}>
        {tab === PromotionsTab.PRODOTTI ? <Products /> : <Promotions />}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

function Promotions() {
  const promotions = usePromotions();
  if (promotions.length === 0) return <EmptyState text="Al momento non ci sono promozioni per te." />;
  return promotions.map((promotion, index) => (
    <PromotionButton key={index} promotion={promotion} page={pageOf('promozioni', promotion.productType)} />
  ));
}

function Products() {
  const { products } = useProductRequests();
  if (products.length === 0) return <EmptyState text="Al momento non ci sono prodotti da richiedere." />;
  return (
    <View style={styles.products}>
      {products.map(({ label, icon, productType, onPress }) => (
        <ZynCard
          key={label}
          goToButton
          title={label}
          leftImage={<ZynIcon name={icon} width={40} height={40} />}
          onPress={() => onPress(pageOf('prodotti', productType))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: Space.small, paddingHorizontal: Space.page, paddingBottom: 44 },
  products: { gap: Space.large, marginTop: Space.large },
});
