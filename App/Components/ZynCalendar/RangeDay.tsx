import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../Theme';
import { Day } from '../MonthList/Day';

/**
 * How to draw a day of the chosen period: as its first day, as its last day or, without either flag, as a day in
 * between.
 */
export interface RangeMark {
  startingDay?: boolean;
  endingDay?: boolean;
  accessibilityLabel?: string;
}

type RangeDayProps = Omit<ComponentProps<typeof Day>, 'marking'> & { marking?: RangeMark };

export function RangeDay({ marking, ...day }: RangeDayProps) {
  const { startingDay, endingDay } = marking ?? {};
  return (
    <View style={styles.place}>
      {marking && <View style={[styles.band, startingDay && styles.fromMiddle, endingDay && styles.toMiddle]} />}
      {(startingDay || endingDay) && <View style={styles.end} />}
      <Day {...day} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', alignItems: 'center' },
  band: { position: 'absolute', top: 9, left: 0, right: 0, height: 26, backgroundColor: Palette.tint.soft },
  fromMiddle: { left: '50%' },
  toMiddle: { right: '50%' },
  end: {
    position: 'absolute',
    top: 5,
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: Palette.datePicker.selectedDay.backgroundColor,
  },
});
