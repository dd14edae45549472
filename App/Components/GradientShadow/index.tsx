import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';

/** Fades out the content that scrolls behind an element at the bottom edge. */
export function GradientShadow({ style }: { style?: StyleProp<ViewStyle> }) {
  // Each gradient needs its own id: several screens are mounted at once, and browsers draw nothing with a gradient that
  // belongs to a hidden screen.
  const id = useId();
  return (
    <View aria-hidden pointerEvents="none" style={[styles.area, style]}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor={Palette.surface.main} stopOpacity={0} />
            <Stop offset={1} stopColor={Palette.surface.main} stopOpacity={1} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ area: { overflow: 'hidden' } });
