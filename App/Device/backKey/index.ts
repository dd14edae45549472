import { BackHandler } from 'react-native';

/** Gets the back key before everybody who asked earlier. `true` means: done, nobody else needs to know. */
export function onBackKey(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
