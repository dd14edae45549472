import { StyleSheet, View } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynInputText } from '../ZynInputText';
import type { useFilters } from './useFilters';

interface DayFieldsProps {
  state: ReturnType<typeof useFilters>;
  onOpenCalendar?: () => void;
}

/** The first and the last day of a period, to type. */
export function DayFields({ state, onOpenCalendar }: DayFieldsProps) {
  const fields = [
    { ...state.start, label: 'Data di inizio' },
    { ...state.end, label: 'Data di fine' },
  ];
  return (
    <View style={styles.pair}>
      {fields.map(({ label, value, problem, onChangeText, onBlur }) => (
        <View key={label} style={styles.half}>
          <ZynInputText
            date
            dateFormat="DD/MM/YYYY"
            longHlpmsg
            label={label}
            value={value}
            error={!!problem}
            helpmsg={problem}
            icon={onOpenCalendar && 'icon-calendario'}
            iconColor={Palette.icon.calendario.color}
            iconLabel={`${label}: apri il calendario`}
            onIconPress={onOpenCalendar}
            onChangeText={onChangeText}
            onBlurAction={onBlur}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone one goes under the other.
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.medium },
  half: { flex: 1, minWidth: 145 },
});
