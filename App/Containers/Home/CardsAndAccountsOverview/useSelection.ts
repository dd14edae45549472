import { useEffect, useEffectEvent } from 'react';
import { ContiECarteTab, useHomeParams, useOnHomeTab } from '../../../Services/homeTabs';
import type { HomeParams } from '../../../Services/homeTabs';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import type { CardType, ContoType, GenericProduct } from '../../Products/genericProducts';
import { useProductInView } from '../../Products/useProductInView';

export type OverviewProduct = GenericProduct<ContoType | CardType | 'REQUEST_IN_PROGRESS'>;

const isHeld = (product: OverviewProduct) => product.type !== 'REQUEST_IN_PROGRESS' && product.state !== 'INACTIVE';

const isWantedIn =
  (list: number) =>
  ({ product }: OverviewProduct, { initialSelectedTab, dossierNumber }: HomeParams): boolean =>
    initialSelectedTab === list && !!dossierNumber && product.dossierNumber === dossierNumber;

const show = (list: number) => store.dispatch(actions.setCardAndAccountsOverviewSelectedTab(list));

/** Which of the two lists shows, and which product in it. Each list remembers its own. */
export function useSelection(accounts: OverviewProduct[], cards: OverviewProduct[]) {
  const list = useSelector((state) => state.home.cardAndAccountsOverviewSelectedTab);
  const isKnown = useSelector(userSelectors.areProductsKnown);
  const { params, setParams } = useHomeParams();
  const { goToTab, initialSelectedTab } = params;
  const account = useProductInView('contiCards', accounts, isWantedIn(ContiECarteTab.CONTI));
  const card = useProductInView('contiCards', cards, isWantedIn(ContiECarteTab.CARTE));

  const begin = useEffectEvent(() => {
    if (initialSelectedTab !== undefined) return;
    show(accounts.some(isHeld) || !cards.some(isHeld) ? ContiECarteTab.CONTI : ContiECarteTab.CARTE);
  });
  useEffect(() => {
    if (isKnown) begin();
  }, [isKnown]);

  // The promotions read the same parameter.
  const wanted = useOnHomeTab('contiCards', isKnown && !goToTab ? initialSelectedTab : undefined);
  const forget = useEffectEvent(() => setParams({ initialSelectedTab: undefined, dossierNumber: undefined }));
  useEffect(() => {
    if (wanted === undefined) return;
    show(wanted);
    forget();
  }, [wanted]);

  const isCards = list === ContiECarteTab.CARTE;
  return { list, setList: show, ...(isCards ? card : account) };
}
