import { createElement } from 'react';
import { lazyScreen } from '../LazyScreen';
import type { RangeCalendarProps } from './RangeCalendar';

/** Loads the calendar only when it first opens: most customers never choose days. */
const Months = lazyScreen(() => import('./RangeCalendar').then(({ RangeCalendar }) => RangeCalendar));

/** A calendar for choosing the first and last day of a past period. */
export const ZynCalendar = (props: RangeCalendarProps) => createElement(Months, props);
