import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../Components/Shimmer';
import { Palette, Space } from '../../../Theme';

export const CardPlaceholder = ({ delay = 0 }: { delay?: number }) => (
  <View style={styles.card}>
    <View style={styles.name}>
      <Shimmer delay={delay} style={styles.picture} />
      <Shimmer delay={delay + 200} style={styles.text} />
    </View>
    <Shimmer delay={delay + 400} style={styles.amount} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...Palette.card.shadow,
    height: 128,
    marginHorizontal: Space.page,
    marginBottom: Space.huge,
    padding: Space.medium,
    borderRadius: 10,
    backgroundColor: Palette.surface.main,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: Space.medium },
  picture: { width: 44, height: 44, borderRadius: 22 },
  text: { width: '50%', height: 16 },
  amount: { width: '65%', height: 30, marginTop: Space.large },
});
