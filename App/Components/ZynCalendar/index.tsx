import { createElement } from 'react';
import { lazyScreen } from '../LazyScreen';
import type { RangeCalendarProps } from './RangeCalendar';

/** The months come with their first opening: most customers never choose days. */
const Months = lazyScreen(() => import('./RangeCalendar').then(({ RangeCalendar }) => RangeCalendar));

/** Past days, of which the customer marks a first and a last one. */
export const ZynCalendar = (props: RangeCalendarProps) => createElement(Months, props);
