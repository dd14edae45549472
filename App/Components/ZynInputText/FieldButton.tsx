import { Pressable, StyleSheet } from 'react-native';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';

interface FieldButtonProps {
  icon: IconName;
  color?: string;
  label?: string;
  disabled?: boolean;
  onPress?: () => void;
}

// Browsers move the focus to a pressed button. Keep the focus in the text field, because the customer is still typing.
const keepsFocusInField = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

export const FieldButton = ({ icon, color, label, disabled, onPress }: FieldButtonProps) => (
  <Pressable
    {...keepsFocusInField}
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.place, pressed && styles.pressed]}
  >
    <ZynIcon name={icon} color={color} width={24} height={24} fontSize={24} />
  </Pressable>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
