import { actions, store, useSelector } from '../../../Store';
import type { Face } from './face';

/** `hidden`: has the customer hidden the balance on this kind of card? `toggle` hides or shows it on all such cards. */
export function useBalanceSwitch({ rows }: Face): { hidden: boolean; toggle?: () => void } {
  const { showBalanceOnCards, showBalanceOnTrivex } = useSelector((state) => state.cachedData);
  const hiddenWith = rows.flat().flatMap((fact) => ('hiddenWith' in fact && fact.hiddenWith) || [])[0];
  if (!hiddenWith) return { hidden: false };
  const isTrivex = hiddenWith === 'trivex';
  const shown = isTrivex ? showBalanceOnTrivex : showBalanceOnCards;
  const setShown = isTrivex ? actions.setShowBalanceOnTrivex : actions.setShowBalanceOnCards;
  return { hidden: !shown, toggle: () => void store.dispatch(setShown(!shown)) };
}
