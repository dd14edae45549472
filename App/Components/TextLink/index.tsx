import { Pressable, StyleSheet, Text } from 'react-native';
import { font, Palette } from '../../Theme';

interface TextLinkProps {
  text: string;
  onPress: () => void;
  /** On the header's ground. */
  light?: boolean;
}

export const TextLink = ({ text, onPress, light }: TextLinkProps) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
    <Text style={[styles.text, light && styles.light]}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  text: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
  light: { color: Palette.text.onColor },
});
