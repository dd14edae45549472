import { StyleSheet, Text, View } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { EditionIcons } from '../EditionIcons';
import { ZynIcon } from '../ZynIcon';
import { texts } from './texts';

const { password } = texts;

export function PasswordChecklist({ typed, showsMaxLength }: { typed: string; showsMaxLength?: boolean }) {
  const rows: [text: string, met: boolean][] = [
    [password.minLength, typed.length >= 8],
    [password.digit, /\d/.test(typed)],
    [password.capital, /[A-Z]/.test(typed)],
    [password.small, /[a-z]/.test(typed)],
  ];
  if (showsMaxLength) rows.push([password.maxLength, typed.length <= 25]);
  return (
    <View role="list" style={styles.list}>
      {rows.map(([text, met]) => (
        <View
          key={text}
          accessible
          role="listitem"
          aria-label={`${text}: ${met ? 'sì' : 'non ancora'}`}
          style={styles.row}
        >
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
