import { StyleSheet } from 'react-native';
import { ReadTogether } from './ReadTogether';
import { ZynText } from './ZynText';

export const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <ReadTogether style={styles.fact}>
    <ZynText as="caption">{label}</ZynText>
    <ZynText as="label" selectable>
      {value || '-'}
    </ZynText>
  </ReadTogether>
);

const styles = StyleSheet.create({
  // Without this limit, a long value would not wrap when a link stands beside it.
  fact: { maxWidth: '100%' },
});
