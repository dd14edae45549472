import { StyleSheet, View } from 'react-native';
import { ZynText } from './ZynText';

/** One labelled value of a product. An empty value shows as "-". */
export const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <View style={styles.fact}>
    <ZynText as="caption">{label}</ZynText>
    <ZynText as="label" selectable>
      {value || '-'}
    </ZynText>
  </View>
);

const styles = StyleSheet.create({
  // A long value wraps to a second line, also when a link stands beside it.
  fact: { maxWidth: '100%' },
});
