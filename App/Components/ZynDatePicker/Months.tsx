import { addDays, getDateYYYYMMDD } from '../../Utils/dates';
import { MonthList } from '../MonthList';
import { Day } from '../MonthList/Day';
import type { DayMark } from '../MonthList/Day';
import { closedDaysBetween, momentOf, withDefaultLimits } from '../../Utils/dayChoice';
import type { ZynDatePickerProps } from './index';

/** Months before and after the one that shows first. */
const RANGE = 120;

function marksOf({ selectedDay, ...rules }: ZynDatePickerProps, limits: ReturnType<typeof withDefaultLimits>) {
  const [first, last] = [getDateYYYYMMDD(limits.minDate), getDateYYYYMMDD(limits.maxDate)];
  const now = Date.now();
  const closed = closedDaysBetween(first || addDays(now, -RANGE * 30), last || addDays(now, RANGE * 30), rules);
  const today = getDateYYYYMMDD(now);
  // The calendar has no eye for limits when it comes to today.
  if ((first && today < first) || (last && today > last)) closed.push(today);
  const disabled: DayMark = { disabled: true, accessibilityLabel: 'non disponibile' };
  return {
    [getDateYYYYMMDD(selectedDay)]: { selected: true, accessibilityLabel: 'scelto' },
    ...Object.fromEntries(closed.map((day) => [day, disabled])),
  };
}

export function Months(props: ZynDatePickerProps) {
  const limits = withDefaultLimits(props, props);
  const current = props.minDate === undefined ? limits.minDate : props.currentDate;
  return (
    <MonthList
      current={getDateYYYYMMDD(current) || undefined}
      minDate={getDateYYYYMMDD(limits.minDate) || undefined}
      maxDate={getDateYYYYMMDD(limits.maxDate) || undefined}
      pastScrollRange={RANGE}
      futureScrollRange={RANGE}
      markedDates={marksOf(props, limits)}
      dayComponent={Day}
      onDayPress={(day) => props.setSelectedDay(momentOf(day))}
    />
  );
}
