import { useEffect, useEffectEvent, useState } from 'react';
import { ContiECarteTab, homeTabs, useHomeParams } from '../../../Services/homeTabs';
import { actions, store, useSelector } from '../../../Store';
import { feedbackSelectors } from '../../../Store/feedbackSlice';
import type { CardType, ContoType, GenericProduct } from '../../Products/genericProducts';

export type OverviewProduct = GenericProduct<ContoType | CardType | 'REQUEST_IN_PROGRESS'>;

const isHeld = (product: OverviewProduct) => product.type !== 'REQUEST_IN_PROGRESS' && product.state !== 'INACTIVE';

const show = (tab: number) => store.dispatch(actions.setCardAndAccountsOverviewSelectedTab(tab));

/** Which of the two lists shows, and which product in each. Whoever leads here may say so. */
export function useSelection(accounts: OverviewProduct[], cards: OverviewProduct[]) {
  const tab = useSelector(feedbackSelectors.getCardAndAccountsOverviewSelectedTab);
  const isShowing = homeTabs[useSelector(feedbackSelectors.getHomeTabSelectedIndex)] === 'contiCards';
  const isKnown = useSelector(({ user }) => user.products.bankAccountLight !== undefined);
  const { params, setParams } = useHomeParams();
  const { goToTab, initialSelectedTab, dossierNumber } = params;
  const [chosen, setChosen] = useState<Record<number, string>>({});
  /** Counts how often somebody else has chosen: the strip of cards begins anew there. */
  const [jumps, setJumps] = useState(0);

  const listOf = (one: number) => (one === ContiECarteTab.CONTI ? accounts : cards);
  const begin = useEffectEvent(() => {
    if (initialSelectedTab === undefined) show(accounts.some(isHeld) || !cards.some(isHeld) ? 0 : 1);
  });
  useEffect(() => {
    if (isKnown) begin();
  }, [isKnown]);

  // The promotions read the same parameter, and the home has to be at its tab first.
  const wanted = isShowing && isKnown && !goToTab ? initialSelectedTab : undefined;
  const [followed, setFollowed] = useState<typeof params>();
  if (wanted !== undefined && followed !== params) {
    setFollowed(params);
    const found = listOf(wanted).find(({ product }) => !!dossierNumber && product.dossierNumber === dossierNumber);
    if (found) {
      setChosen({ ...chosen, [wanted]: found.id });
      setJumps(jumps + 1);
    }
  }
  const forget = useEffectEvent(() => setParams({ initialSelectedTab: undefined, dossierNumber: undefined }));
  useEffect(() => {
    if (wanted === undefined) return;
    show(wanted);
    forget();
  }, [wanted]);

  const products = listOf(tab);
  const index = Math.max(
    0,
    products.findIndex(({ id }) => id === chosen[tab]),
  );
  return {
    tab,
    setTab: show,
    products,
    index,
    selected: products[index],
    select: (position: number) => {
      const id = products[position]?.id;
      if (id) setChosen({ ...chosen, [tab]: id });
    },
    /** Changes when the strip of cards has to begin anew. */
    stripKey: [tab, jumps, ...products.map(({ id }) => id)].join(),
  };
}
