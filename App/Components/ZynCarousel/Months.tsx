import { StyleSheet, Text, View } from 'react-native';
import { font, Palette } from '../../Theme';
import { printMonth } from '../../Utils/dates';
import { ZynIconButton } from '../ZynIconButton';

export interface MonthsProps {
  selectedMonth: number;
  selectedYear: number;
  index: number;
  last: number;
  onMove: (index: number) => void;
}

export function Months({ selectedMonth, selectedYear, index, last, onMove }: MonthsProps) {
  const arrow = { color: Palette.text.color };
  return (
    <View style={styles.months}>
      <View style={styles.arrow}>
        {index > 0 && (
          <ZynIconButton
            {...arrow}
            name="icon-arrow-go"
            style={styles.back}
            label="Mese precedente"
            onPress={() => onMove(index - 1)}
          />
        )}
      </View>
      <Text role="heading" style={styles.month}>
        {printMonth(selectedMonth)} {selectedYear}
      </Text>
      <View style={styles.arrow}>
        {index < last && (
          <ZynIconButton {...arrow} name="icon-arrow-go" label="Mese successivo" onPress={() => onMove(index + 1)} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  months: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  month: { ...font('SemiBold', 16, 24), color: Palette.text.disabled },
  arrow: { width: 44, height: 44 },
  back: { transform: [{ scaleX: -1 }] },
});
