import { StyleSheet, View } from 'react-native';
import { ZynText } from './ZynText';

/** What the bank knows of a product under one name. */
export const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <View style={styles.fact}>
    <ZynText as="caption">{label}</ZynText>
    <ZynText as="label" selectable>
      {value || '-'}
    </ZynText>
  </View>
);

const styles = StyleSheet.create({
  // Also beside a link: a long name takes a second line.
  fact: { maxWidth: '100%' },
});
