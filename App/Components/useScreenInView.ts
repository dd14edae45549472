import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the screen that contains this component is visible. Always true outside a screen. */
export function useScreenInView(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const unsubscribes = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
    return () => unsubscribes.forEach((unsubscribe) => unsubscribe?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
