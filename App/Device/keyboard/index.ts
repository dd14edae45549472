import { Keyboard } from 'react-native';

export function onKeyboardHidden(listener: () => void): () => void {
  const subscription = Keyboard.addListener('keyboardDidHide', listener);
  return () => subscription.remove();
}

/** A phone's keyboard does so when it comes. */
export const scrollToFocusedField = (): void => {};
