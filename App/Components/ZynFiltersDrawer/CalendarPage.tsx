import { ZynCalendar } from '../ZynCalendar';
import { DayFields } from './DayFields';
import type { useFilters } from './useFilters';

export function CalendarPage({ state }: { state: ReturnType<typeof useFilters> }) {
  const { startDay, endDay } = state.filters;
  return (
    <>
      <DayFields state={state} />
      <ZynCalendar startDay={startDay} endDay={endDay} onChange={state.setDays} />
    </>
  );
}
