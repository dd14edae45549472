import { Pressable, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';

interface ZynIconButtonProps {
  name: IconName;
  /** Tells screen readers what the icon button does. */
  label: string;
  color?: string;
  fontSize?: number;
  /** Draws the icon on a square in the edition's colour. */
  filled?: boolean;
  /** Draws the icon on a light circle, for actions on a list or a document. */
  disc?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  filledStyle?: StyleProp<ViewStyle>;
}

export function ZynIconButton({
  name,
  label,
  color,
  fontSize = 40,
  filled,
  disc,
  onPress,
  ...rest
}: ZynIconButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.area, pressed && styles.pressed, rest.style]}
    >
      <View style={[styles.holder, filled && styles.filled, disc && styles.disc, rest.filledStyle]}>
        <ZynIcon
          name={name}
          color={color ?? (disc ? Palette.lightColorIcon.color : Palette.icon.primary)}
          fontSize={fontSize}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The button takes 40 × 40 points in the layout but reacts to touches on 44 × 44 points.
  area: { width: 44, height: 44, margin: -2, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  holder: { alignItems: 'center', justifyContent: 'center' },
  filled: { borderRadius: 15, backgroundColor: Palette.iconButton.backgroundColor },
  disc: { borderRadius: 20, backgroundColor: Palette.lightColorIcon.backgroundColor },
});
