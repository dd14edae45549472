import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../Device/backKey';

/**
 * Handles the back key while the component is mounted and its screen is visible. The latest handler comes first, so an
 * open drawer handles the press before its screen. If `handler` returns false, the next older handler is called.
 */
export function useBackKey(handler: () => boolean): void {
  const navigation = useContext(NavigationContext);
  // Register only once: a new registration on each render would put the handler of a screen before that of its open
  // drawer.
  const handlePress = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler());
  useEffect(() => onBackKey(() => handlePress()), []);
}

/** How many components of each screen go back within the screen. */
const goingBackWithin = new WeakMap<object, number>();

/**
 * For a page within a screen, on which going back doesn't mean leaving the screen. Handles the back key, and disables
 * the iPhone's back swipe, which would close the whole screen. Pass undefined while going back leaves the screen.
 */
export function useBackNavigation(goBack: (() => void) | undefined): void {
  useBackKey(() => {
    goBack?.();
    return goBack !== undefined;
  });
  const navigation = useContext(NavigationContext);
  const isWithin = goBack !== undefined;
  useEffect(() => {
    if (!navigation || !isWithin) return;
    const count = (more: number) => {
      const now = (goingBackWithin.get(navigation) ?? 0) + more;
      goingBackWithin.set(navigation, now);
      navigation.setOptions({ gestureEnabled: now === 0 });
    };
    count(1);
    return () => count(-1);
  }, [navigation, isWithin]);
}
