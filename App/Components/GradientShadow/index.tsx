import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';

const stops = [
  [0, 0],
  [0.15, 0.3],
  [0.2, 0.4],
  [0.7, 0.5],
  [1, 0.5],
];

/** Content fades into it as it scrolls beneath what stands at the bottom edge. */
export function GradientShadow({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden pointerEvents="none" style={[styles.area, style]}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id="gradient-shadow" x1="0" y1="0" x2="0" y2="1">
            {stops.map(([offset, opacity]) => (
              <Stop key={offset} offset={offset} stopColor={Palette.surface.main} stopOpacity={opacity} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#gradient-shadow)" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ area: { overflow: 'hidden' } });
