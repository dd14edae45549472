import { Keyboard, StyleSheet, View } from 'react-native';

/**
 * Covers a disabled button: a tap takes the focus out of a text field. Fields hide their error while they have the focus,
 * and the error says why the button is disabled.
 */
export const FocusRemover = () => (
  <View
    style={StyleSheet.absoluteFill}
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
  />
);
