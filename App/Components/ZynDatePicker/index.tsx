import { createElement } from 'react';
import type { DateLike } from '../../Utils/dates';
import { lazyScreen } from '../LazyScreen';
import type { ClosedDays, DayLimits, Window } from '../../Utils/dayChoice';

export interface ZynDatePickerProps extends DayLimits, ClosedDays, Window {
  selectedDay?: number | null;
  /** Told the tapped day as a moment of it: only its day counts, and not its time. */
  setSelectedDay: (day: number) => void;
  /** Names the month that shows first. */
  currentDate?: DateLike | null;
}

/** The months come with their first opening. */
const Months = lazyScreen(() => import('./Months').then((module) => module.Months));

/**
 * A calendar to choose one day from: today and the next three months, but for weekends and public holidays, unless it is
 * told otherwise. `FormControllerDate` beside it takes those too unless it is told otherwise: give both flags to both.
 */
export const ZynDatePicker = (props: ZynDatePickerProps) => createElement(Months, props);
