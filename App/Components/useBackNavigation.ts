import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../Device/backKey';

/**
 * Takes over the back key while the component is drawn and its screen shows. The handler says whether the press is dealt
 * with; otherwise whoever came before gets it. Who came last is asked first, so an open drawer wins over its screen.
 */
export function useBackNavigation(handler: () => boolean): void {
  const navigation = useContext(NavigationContext);
  // A redraw must not register anew: a screen that is drawn again would then come before its open drawer.
  const press = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler());
  useEffect(() => onBackKey(() => press()), []);
}
