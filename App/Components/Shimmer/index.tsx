import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../Theme';
import { Pulse } from './Pulse';

interface ShimmerProps {
  /** Edge, middle, edge: one of the theme's `shimmer` roles. */
  colors?: string[];
  /** Milliseconds behind the others: bars that follow each other look like one wave. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bar that stands for a text on its way. */
export function Shimmer({ colors = Palette.shimmer.shimmerGrey, delay = 0, style }: ShimmerProps) {
  const [edge, middle] = colors;
  return (
    <View style={[styles.bar, { backgroundColor: edge }, style]}>
      <Pulse delay={delay} style={[StyleSheet.absoluteFill, { backgroundColor: middle }]} />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { height: 12, borderRadius: 20, overflow: 'hidden' } });
