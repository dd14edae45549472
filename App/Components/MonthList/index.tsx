import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CalendarList, LocaleConfig } from 'react-native-calendars';
import type { CalendarListProps, DateData } from 'react-native-calendars';
import { ApplicationStyles, font, Palette, Space } from '../../Theme';
import { printMonth } from '../../Utils/dates';

const monthNames = Array.from({ length: 12 }, (_, month) => printMonth(month));
const weekDays = ['L', 'M', 'M', 'G', 'V', 'S', 'D'];

LocaleConfig.locales['it'] = {
  monthNames,
  monthNamesShort: monthNames.map((name) => name.slice(0, 3)),
  // The library counts from Sunday, and says the whole names to screen readers.
  dayNames: ['Domenica', 'Lunedì', 'Martedì', 'Mercoledì', 'Giovedì', 'Venerdì', 'Sabato'],
  dayNamesShort: ['D', 'L', 'M', 'M', 'G', 'V', 'S'],
  today: 'Oggi',
};
LocaleConfig.defaultLocale = 'it';

export type { DateData };

/** Days go by their texts, "2024-03-05". */
type MonthListProps = Pick<
  CalendarListProps,
  | 'current'
  | 'minDate'
  | 'maxDate'
  | 'markedDates'
  | 'markingType'
  | 'dayComponent'
  | 'pastScrollRange'
  | 'futureScrollRange'
> & { onDayPress: (day: DateData) => void };

/** Months one below the other. It weighs a lot: whoever shows it loads it late. */
export function MonthList(props: MonthListProps) {
  // No wider than what else is read and pressed.
  const width = Math.min(useWindowDimensions().width, ApplicationStyles.column.maxWidth);
  return (
    <View role="group" aria-label="Calendario">
      <View aria-hidden style={styles.band}>
        {weekDays.map((name, index) => (
          <Text key={index} style={styles.weekDay}>
            {name}
          </Text>
        ))}
      </View>
      <CalendarList
        {...props}
        firstDay={1}
        hideDayNames
        monthFormat="MMMM"
        calendarWidth={width - 10}
        calendarHeight={340}
        style={styles.months}
        // Days of our own are as high as a finger, the library's need the room between the weeks.
        theme={props.dayComponent ? { ...theme, weekVerticalMargin: 1 } : theme}
      />
    </View>
  );
}

const theme = {
  textMonthFontFamily: 'Poppins-Bold',
  textMonthFontSize: 18,
  monthTextColor: Palette.text.main,
  textDayFontFamily: 'Poppins-Medium',
  textDayFontSize: 16,
  todayTextColor: Palette.datePicker.todayText.color,
} as const;

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    marginHorizontal: -20,
    paddingHorizontal: Space.page,
    backgroundColor: Palette.line.main,
  },
  weekDay: { ...font('Medium', 16, 32), flex: 1, textAlign: 'center', color: Palette.tag.none.color },
  months: { height: 300, marginHorizontal: -15 },
});
