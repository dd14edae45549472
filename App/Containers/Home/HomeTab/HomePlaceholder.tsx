import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../Components/Shimmer';
import { Palette } from '../../../Theme';

/** Holds the place of the first products while nobody knows them. */
export const HomePlaceholder = () => (
  <View role="progressbar" aria-label="Caricamento in corso">
    {[0, 1].map((section) => (
      <View key={section}>
        <Shimmer delay={section * 400} style={styles.title} />
        <View style={styles.card}>
          <View style={styles.name}>
            <Shimmer delay={section * 400} style={styles.picture} />
            <Shimmer delay={section * 400 + 200} style={styles.text} />
          </View>
          <Shimmer delay={section * 400 + 400} style={styles.amount} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: { width: 120, height: 17, marginTop: 24, marginLeft: 20, marginBottom: 16 },
  card: {
    ...Palette.card.shadow,
    height: 128,
    marginHorizontal: '8%',
    marginBottom: 24,
    padding: 12,
    borderRadius: 10,
    backgroundColor: Palette.surface.main,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 44, height: 44, borderRadius: 22 },
  text: { width: '50%', height: 16 },
  amount: { width: '65%', height: 30, marginTop: 16 },
});
