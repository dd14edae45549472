import { BackHandler } from 'react-native';

/** The newest handler runs first. If it returns true, the older handlers don't run. */
export function onBackKey(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
