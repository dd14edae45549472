import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the customer sees the screen that this stands in. What stands in none is always seen. */
export function useScreenInView(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = (changed: () => void) => {
    const ends = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
    return () => ends.forEach((end) => end?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
