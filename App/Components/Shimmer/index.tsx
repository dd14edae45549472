import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../Theme';
import { Pulse } from './Pulse';

interface ShimmerProps {
  /** The bar's colour, then the colour of the pulse. Use one of the lists in `Palette.shimmer`. */
  colors?: string[];
  /** When the animation starts, in ms. With increasing delays several bars look like one wave. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

export function Shimmer({ colors = Palette.shimmer.shimmerGrey, delay = 0, style }: ShimmerProps) {
  const [edge, middle] = colors;
  return (
    <View style={[styles.bar, { backgroundColor: edge }, style]}>
      <Pulse delay={delay} style={[StyleSheet.absoluteFill, { backgroundColor: middle }]} />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { height: 12, borderRadius: 20, overflow: 'hidden' } });
