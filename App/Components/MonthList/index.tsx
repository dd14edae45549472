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
  // The calendar library expects Sunday first. Screen readers read the full names.
  dayNames: ['Domenica', 'Lunedì', 'Martedì', 'Mercoledì', 'Giovedì', 'Venerdì', 'Sabato'],
  dayNamesShort: ['D', 'L', 'M', 'M', 'G', 'V', 'S'],
  today: 'Oggi',
};
LocaleConfig.defaultLocale = 'it';

export type { DateData };

/** Dates are texts like "2024-03-05". */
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

/** A calendar that scrolls from month to month. Import it lazily: the calendar library is large. */
export function MonthList(props: MonthListProps) {
  // On wide screens the calendar is as wide as the column with the other content.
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
        // Our own day cells are 44 high and need no space between the weeks; the library's smaller cells do.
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
