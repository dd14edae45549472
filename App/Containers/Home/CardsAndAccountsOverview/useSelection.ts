import { useEffect, useEffectEvent, useRef } from 'react';
import { ContiECarteTab, useHomeParams, useOnHomeTab } from '../../../Services/homeTabs';
import type { HomeParams } from '../../../Services/homeTabs';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import type { CardType, ContoType, GenericProduct } from '../../Products/genericProducts';
import { useProductInView } from '../../Products/useProductInView';

export type OverviewProduct = GenericProduct<ContoType | CardType | 'REQUEST_IN_PROGRESS'>;

const isHeld = (product: OverviewProduct) => product.type !== 'REQUEST_IN_PROGRESS' && product.state !== 'INACTIVE';

const isRequestedIn =
  (list: number) =>
  ({ product }: OverviewProduct, { initialSelectedTab, dossierNumber }: HomeParams): boolean =>
    initialSelectedTab === list && !!dossierNumber && product.dossierNumber === dossierNumber;

const showList = (list: number) => store.dispatch(actions.setCardAndAccountsOverviewSelectedTab(list));

/** Selects the list of accounts or of cards, and the product that it shows. Each list remembers its own product. */
export function useSelection(accounts: OverviewProduct[], cards: OverviewProduct[]) {
  const list = useSelector((state) => state.home.cardAndAccountsOverviewSelectedTab);
  const isKnown = useSelector(userSelectors.areProductsKnown);
  const { params, setParams } = useHomeParams();
  const { goToTab, initialSelectedTab } = params;
  const account = useProductInView('contiCards', accounts, isRequestedIn(ContiECarteTab.CONTI));
  const card = useProductInView('contiCards', cards, isRequestedIn(ContiECarteTab.CARTE));

  /** The customer may choose a list before the products have loaded. */
  const hasChosen = useRef(false);
  const chooseList = (chosen: number) => {
    hasChosen.current = true;
    showList(chosen);
  };
  const selectInitialList = useEffectEvent(() => {
    if (hasChosen.current || initialSelectedTab !== undefined) return;
    showList(accounts.some(isHeld) || !cards.some(isHeld) ? ContiECarteTab.CONTI : ContiECarteTab.CARTE);
  });
  useEffect(() => {
    if (isKnown) selectInitialList();
  }, [isKnown]);

  // Read `initialSelectedTab` only while this tab is open: the promotions tab uses the same parameter for its own
  // lists.
  const requestedList = useOnHomeTab('contiCards', isKnown && !goToTab ? initialSelectedTab : undefined);
  const clearParams = useEffectEvent(() => setParams({ initialSelectedTab: undefined, dossierNumber: undefined }));
  useEffect(() => {
    if (requestedList === undefined) return;
    showList(requestedList);
    clearParams();
  }, [requestedList]);

  const isCards = list === ContiECarteTab.CARTE;
  return { list, setList: chooseList, ...(isCards ? card : account) };
}
