import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useHomeParams } from '../../../Services/homeTabs';
import type { HomeParams, HomeTab } from '../../../Services/homeTabs';
import { trackState } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { useSelector } from '../../../Store';

interface SecondListShown {
  cards: boolean;
  products: boolean;
}

function pageOf(
  tab: HomeTab,
  { menuScreen, initialSelectedTab }: HomeParams,
  lists: SecondListShown,
): PageName | undefined {
  // A link has selected another list of this tab: report the page only after the tab has switched to that list.
  if (initialSelectedTab !== undefined) return undefined;
  switch (tab) {
    case 'home':
      return 'homebanking.homepage';
    case 'contiCards':
      return lists.cards ? 'homebanking.homepage.carteEConti.carte' : 'homebanking.homepage.carteEConti.conti';
    case 'loan':
      return 'homebanking.homepage.prestiti';
    default:
      if (menuScreen !== 'PROMOTIONS') return undefined;
      return lists.products ? 'homebanking.perTe.prodotti' : 'homebanking.perTe.promozioni';
  }
}

export function usePageView(tab: HomeTab): void {
  const { params } = useHomeParams();
  const cards = useSelector((state) => state.home.cardAndAccountsOverviewSelectedTab) === 1;
  const products = useSelector((state) => state.home.promotionsOverviewSelectedTab) === 1;
  const page = pageOf(tab, params, { cards, products });
  useFocusEffect(
    useCallback(() => {
      if (page) trackState(page);
    }, [page]),
  );
}
