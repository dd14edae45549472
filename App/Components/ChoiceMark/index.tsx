import { StyleSheet, View } from 'react-native';
import { Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

interface ChoiceMarkProps {
  checked: boolean;
  disabled?: boolean;
}

/** The ring or tick of a selectable item. Hidden from screen readers, which read the state from the item itself. */
export const ChoiceMark = ({ checked, disabled }: ChoiceMarkProps) => (
  <View aria-hidden style={[styles.ring, checked && styles.checked, disabled && styles.disabled]}>
    {checked && <ZynIcon name="icon-state-success-simple" width={24} height={24} color={Palette.text.onColor} />}
  </View>
);

const styles = StyleSheet.create({
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
    borderWidth: 2,
    borderColor: Palette.text.secondary,
    borderRadius: 12,
  },
  checked: { borderColor: Palette.text.color, backgroundColor: Palette.text.color },
  disabled: { opacity: 0.4 },
});
