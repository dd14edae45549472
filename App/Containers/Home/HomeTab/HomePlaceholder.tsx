import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../Components/Shimmer';
import { Space } from '../../../Theme';
import { CardPlaceholder } from '../../Products/ProductCard/CardPlaceholder';

export const HomePlaceholder = () => (
  <View accessible role="progressbar" aria-label="Caricamento in corso">
    {[0, 400].map((delay) => (
      <View key={delay}>
        <Shimmer delay={delay} style={styles.title} />
        <CardPlaceholder delay={delay} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: { width: 120, height: 17, marginTop: Space.huge, marginLeft: Space.page, marginBottom: Space.large },
});
