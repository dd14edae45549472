import { Keyboard } from 'react-native';

export function onKeyboardHidden(listener: () => void): () => void {
  const subscription = Keyboard.addListener('keyboardDidHide', listener);
  return () => subscription.remove();
}

/** Does nothing on phones: they scroll to the focused field themselves when the keyboard opens. */
export const scrollToFocusedField = (): void => {};
