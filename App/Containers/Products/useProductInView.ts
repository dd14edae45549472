import { useEffect, useEffectEvent, useState } from 'react';
import { useHomeParams, useOnHomeTab } from '../../Services/homeTabs';
import type { HomeParams, HomeTab } from '../../Services/homeTabs';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

/** Which product a tab of the home shows. A link to the tab can name a product, which is then selected once. */
export function useProductInView<Product extends { id: string }>(
  tab: HomeTab,
  listed: Product[],
  matchesLink: (product: Product, params: HomeParams) => boolean,
) {
  // Until the products are loaded, show no offers: the customer may already have the offered product.
  const products = useSelector(userSelectors.areProductsKnown) ? listed : [];
  const { params, setParams } = useHomeParams();
  const [chosen, setChosen] = useState<string>();
  /** Counts the products selected by links. Each of them restarts the carousel of cards at the selected product. */
  const [jumps, setJumps] = useState(0);

  const linkedId = useOnHomeTab(
    tab,
    params.goToTab ? undefined : products.find((product) => matchesLink(product, params))?.id,
  );
  const [handledParams, setHandledParams] = useState<HomeParams>();
  if (linkedId && handledParams !== params) {
    setHandledParams(params);
    setChosen(linkedId);
    setJumps(jumps + 1);
  }
  const ids = products.map(({ id }) => id);
  const [previousIds, setPreviousIds] = useState(ids);
  if (ids.join() !== previousIds.join()) {
    setPreviousIds(ids);
    // After an activation, a card may move in the list, or a new card replaces the old one. Keep that card in view,
    // even if the customer hasn't selected one.
    const inView = chosen ?? previousIds[0];
    const [arrived, ...others] = ids.filter((id) => !previousIds.includes(id));
    if (!linkedId && inView && ids.length === previousIds.length && others.length === 0) {
      setChosen(!arrived || ids.includes(inView) ? inView : arrived);
    }
  }

  const clearLinkParams = useEffectEvent(() =>
    setParams({ dossierNumber: undefined, procedureCode: undefined, insuranceCode: undefined }),
  );
  useEffect(() => {
    if (linkedId) clearLinkParams();
  }, [linkedId]);

  const index = Math.max(
    0,
    products.findIndex(({ id }) => id === chosen),
  );
  return {
    products,
    index,
    selected: products[index],
    select: (position: number) => setChosen(products[position]?.id),
    stripKey: [jumps, ...ids].join(),
  };
}
