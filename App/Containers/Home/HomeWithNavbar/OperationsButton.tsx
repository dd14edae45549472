import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GradientShadow } from '../../../Components/GradientShadow';
import { ZynIcon } from '../../../Components/ZynIcon';
import { Palette } from '../../../Theme';

/** The height that sheets leave free at their lower edge for this button. */
export const SPACE_FOR_BUTTON = 120;

/** How far the button overlaps the content of the tabs above the bar. */
export const BUTTON_OVERLAP = 32;

interface OperationsButtonProps {
  /** True while a sheet is open. The button then closes the sheet. */
  active?: boolean;
  onPress: () => void;
}

/** The round button in the middle of the tab bar. It opens the sheet with operations, and closes any open sheet. */
export function OperationsButton({ active = false, onPress }: OperationsButtonProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.place, { paddingBottom: 28 + bottom }]}>
      {active && <GradientShadow style={styles.shade} />}
      <Pressable
        role="button"
        aria-label={active ? 'Chiudi' : 'Operazioni'}
        onPress={onPress}
        android_ripple={{ color: Palette.ripple.onColor, borderless: true, radius: 28 }}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <ZynIcon
          name={active ? 'icon-close' : 'icon-operations'}
          color={Palette.tabBar.operationsIcon.color}
          width={40}
          height={40}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 2, alignItems: 'center' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 130 },
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Palette.tabBar.operationsIcon.backgroundColor,
    boxShadow: Palette.tabBar.operationsIcon.boxShadow,
  },
  pressed: { opacity: 0.7 },
});
