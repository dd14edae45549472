import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../Device/backKey';

/**
 * Handles the back key while the component is mounted and its screen is visible. The latest handler comes first, so an
 * open drawer handles the press before its screen. If `handler` returns false, the next older handler is called.
 */
export function useBackNavigation(handler: () => boolean): void {
  const navigation = useContext(NavigationContext);
  // Register only once: a new registration on each render would put the handler of a screen before that of its open
  // drawer.
  const handlePress = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler());
  useEffect(() => onBackKey(() => handlePress()), []);
}
