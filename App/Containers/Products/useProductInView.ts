import { useEffect, useEffectEvent, useState } from 'react';
import { useHomeParams, useOnHomeTab } from '../../Services/homeTabs';
import type { HomeParams, HomeTab } from '../../Services/homeTabs';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

/** Which product a tab of the home shows. Whoever leads to the tab may name one, which is then brought forward, once. */
export function useProductInView<Product extends { id: string }>(
  tab: HomeTab,
  listed: Product[],
  isWanted: (product: Product, params: HomeParams) => boolean,
) {
  // Nothing is offered to customers who may hold it already.
  const products = useSelector(userSelectors.areProductsKnown) ? listed : [];
  const { params, setParams } = useHomeParams();
  const [chosen, setChosen] = useState<string>();
  /** Counts how often somebody else has chosen: the strip of cards begins anew there. */
  const [jumps, setJumps] = useState(0);

  const wanted = useOnHomeTab(
    tab,
    params.goToTab ? undefined : products.find((product) => isWanted(product, params))?.id,
  );
  const [followed, setFollowed] = useState<HomeParams>();
  if (wanted && followed !== params) {
    setFollowed(params);
    setChosen(wanted);
    setJumps(jumps + 1);
  }
  const ids = products.map(({ id }) => id);
  const [before, setBefore] = useState(ids);
  if (ids.join() !== before.join()) {
    setBefore(ids);
    // A card that has just been activated may move, and the new one of two takes the place of the old: whoever looks at it
    // goes with it, also where they have chosen none.
    const inView = chosen ?? before[0];
    const [arrived, ...others] = ids.filter((id) => !before.includes(id));
    if (!wanted && inView && ids.length === before.length && others.length === 0) {
      setChosen(!arrived || ids.includes(inView) ? inView : arrived);
    }
  }

  const forget = useEffectEvent(() =>
    setParams({ dossierNumber: undefined, procedureCode: undefined, insuranceCode: undefined }),
  );
  useEffect(() => {
    if (wanted) forget();
  }, [wanted]);

  const index = Math.max(
    0,
    products.findIndex(({ id }) => id === chosen),
  );
  return {
    products,
    index,
    selected: products[index],
    select: (position: number) => setChosen(products[position]?.id),
    /** Changes when the strip of cards has to begin anew. */
    stripKey: [jumps, ...ids].join(),
  };
}
