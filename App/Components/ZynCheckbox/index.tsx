import { Pressable, StyleSheet } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { ZynIcon } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ZynCheckboxProps {
  checked: boolean;
  onPress: () => void;
  text?: string;
  /** Aligns the box with the first line of a text of several lines. */
  longText?: boolean;
  disabled?: boolean;
}

export function ZynCheckbox({ checked, onPress, text, longText, disabled = false }: ZynCheckboxProps) {
  const colour = disabled ? Palette.line.main : checked ? Palette.text.color : Palette.text.secondary;
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, longText && styles.rowLong]}
    >
      <ZynIcon name={checked ? 'icon-form-checkbox-filled' : 'icon-form-checkbox-empty'} fontSize={28} color={colour} />
      <ZynText style={[styles.text, checked && styles.checked, disabled && styles.disabled]}>{text}</ZynText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44 },
  rowLong: { alignItems: 'flex-start', paddingVertical: Space.small },
  text: { flex: 1 },
  checked: { ...font('Bold', 14, 24), color: Palette.text.color },
  disabled: { color: Palette.text.disabled },
});
