import { BackHandler } from 'react-native';

/**
 * Calls the handler when the customer presses Back. The newest handler runs first; if it returns true, no other runs.
 */
export function onBackKey(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
