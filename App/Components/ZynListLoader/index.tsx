import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { Shimmer } from '../Shimmer';

const ROWS = 6;
const light = [Palette.line.soft, Palette.line.main, Palette.line.soft];

export const ZynListLoader = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View accessible role="progressbar" aria-label="Caricamento in corso" style={style}>
    {Array.from({ length: ROWS }, (_, row) => (
      <View key={row} style={styles.row}>
        <View style={styles.line}>
          <Shimmer style={styles.title} />
          <Shimmer colors={light} delay={400} style={styles.amount} />
        </View>
        <Shimmer colors={light} delay={800} style={styles.text} />
        <Shimmer colors={light} delay={1200} style={styles.text} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { gap: 10, paddingVertical: Space.medium, borderBottomWidth: 1, borderBottomColor: Palette.line.main },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { width: '50%' },
  amount: { width: 80 },
  text: { width: 100 },
});
