import { Pressable, StyleSheet } from 'react-native';
import { Palette } from '../../Theme';
import { useAfterTyping } from '../useAfterTyping';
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

export function TextLink({ text, label, onPress, disabled, light }: TextLinkProps) {
  const press = useAfterTyping(() => {
    if (!disabled) onPress?.();
  });
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <ZynText as="link" style={light && styles.light}>
        {text}
      </ZynText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  light: { color: Palette.text.onColor },
});
