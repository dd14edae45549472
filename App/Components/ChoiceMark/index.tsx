import { StyleSheet, View } from 'react-native';
import { Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

interface ChoiceMarkProps {
  checked: boolean;
  disabled?: boolean;
}

/** Shows that something can be chosen, before it is: an empty ring, then a tick. Screen readers know from the role. */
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
