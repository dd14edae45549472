import { createElement } from 'react';
import type { DateLike } from '../../Utils/dates';
import { lazyScreen } from '../LazyScreen';
import type { ClosedDays, DayLimits, Window } from '../../Utils/dayChoice';

export interface ZynDatePickerProps extends DayLimits, ClosedDays, Window {
  selectedDay?: number | null;
  /** Receives a timestamp within the tapped day. Only its date counts, not its time. */
  setSelectedDay: (day: number) => void;
  /** Any date in the month that is shown first. */
  currentDate?: DateLike | null;
}

/** Loads the calendar only when it first opens. */
const Months = lazyScreen(() => import('./Months').then((module) => module.Months));

/**
 * A calendar for choosing one day. By default it offers today and the next 90 days, without weekends and public
 * holidays. `FormControllerDate` accepts those by default, so pass the same `showSatSun` and `showHolidays` to both.
 */
export const ZynDatePicker = (props: ZynDatePickerProps) => createElement(Months, props);
