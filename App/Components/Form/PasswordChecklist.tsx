import { StyleSheet, Text, View } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { EditionIcons } from '../EditionIcons';
import { ZynIcon } from '../ZynIcon';

/** The parts of the password policy, ticked while the customer types. */
export function PasswordChecklist({ rows }: { rows: [text: string, met: boolean][] }) {
  return (
    <View role="list" style={styles.list}>
      {rows.map(([text, met]) => (
        <View key={text} role="listitem" aria-label={`${text}: ${met ? 'sì' : 'non ancora'}`} style={styles.row}>
          <ZynIcon
            name={met ? EditionIcons.iconStateSuccesFilled : 'icon-state-success-outline'}
            color={met ? undefined : Palette.text.secondary}
            width={20}
            height={20}
            fontSize={20}
          />
          <Text style={[styles.text, met && styles.met]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6, marginBottom: Space.medium },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...font('Regular', 14, 20), flexShrink: 1, color: Palette.text.secondary },
  met: { ...font('SemiBold', 14, 20), color: Palette.text.main },
});
