import { Pressable, StyleSheet } from 'react-native';
import { Palette } from '../../Theme';
import { ZynText } from '../ZynText';

interface TextLinkProps {
  text: string;
  /** The link's name for screen readers, if its text is too vague, like "Come funziona?". */
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** The link is in the screen's header, which needs a lighter text colour. */
  light?: boolean;
}

export const TextLink = ({ text, label, onPress, disabled, light }: TextLinkProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <ZynText as="link" style={light && styles.light}>
      {text}
    </ZynText>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  light: { color: Palette.text.onColor },
});
