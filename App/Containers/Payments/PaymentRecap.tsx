import { StyleSheet, View } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynText } from '../../Components/ZynText';
import { Palette, Space } from '../../Theme';

/** A row without a value shows a dash. */
export type DetailRow = [label: string, value: string | null | undefined, link?: { text: string; onPress: () => void }];

export interface DetailSection {
  title?: string;
  rows: DetailRow[];
}

export const PaymentRecap = ({ sections }: { sections: DetailSection[] }) => (
  <View style={styles.recap}>
    {sections.map(({ title, rows }, index) => (
      <View key={title ?? index} style={[styles.section, index > 0 && styles.next]}>
        {!!title && <ZynText as="heading">{title}</ZynText>}
        {rows.map(([label, value, link]) => (
          <View key={label} style={styles.row}>
            <View style={styles.text}>
              <ZynText as="caption">{label}</ZynText>
              <ZynText as="label" selectable>
                {value || '-'}
              </ZynText>
            </View>
            {link && <TextLink {...link} />}
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  recap: { gap: Space.large },
  section: { gap: Space.medium },
  // With large text the link wraps below the value.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Space.large },
  text: { flexGrow: 1, flexShrink: 1 },
  next: { paddingTop: Space.large, borderTopWidth: 1, borderTopColor: Palette.line.main },
});
