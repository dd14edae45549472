import { inRange } from '../../../Components/ZynFiltersDrawer/filters';
import type { ListFilters, Typology } from '../../../Components/ZynFiltersDrawer/filters';
import type { MovementRow } from '../../../Models/movements';
import { addDays, startOfDay } from '../../../Utils/dates';
import { getAmount, isAmountPositive } from '../../../Utils/movementRows';
import { inPeriod } from '../../../Utils/periods';
import { isAccountList } from './movementLists';
import type { MovementList } from './movementLists';

const typologyOf = (row: MovementRow, list: MovementList): Typology =>
  (isAccountList(list) ? (row.importoFin ?? 0) >= 0 : !isAmountPositive(row)) ? 'e' : 'u';

/** Applies the filters. Movements without a date pass every period filter, because they may belong to it. */
export function filterMovements<Row extends MovementRow>(rows: Row[], filters: ListFilters, list: MovementList): Row[] {
  const { typology = 'eu' } = filters;
  const fits = inPeriod(filters);
  return rows.filter((row) => {
    const time = row.dataTransazione?.time;
    const cents = getAmount(row);
    return (
      (typology === 'eu' || typology === typologyOf(row, list)) &&
      (time == null || fits(time)) &&
      // A reversed repayment is negative, so a filter with a minimum amount leaves it out. For other movements the sign
      // doesn't matter.
      inRange(filters, list.repayment ? cents : Math.abs(cents))
    );
  });
}

/** The start of the last thirty days. Counts whole days: at a clock change a day hasn't 24 hours. */
const thirtyDaysAgo = (now: number) => addDays(startOfDay(now), -30).getTime();

/** Income and expenses of the last thirty days, in cents. Both are positive. */
export function sumLastMonth(rows: MovementRow[], now = Date.now()) {
  const sums = { income: 0, expense: 0 };
  const since = thirtyDaysAgo(now);
  for (const { dataTransazione, importoFin } of rows) {
    const cents = importoFin ?? 0;
    if ((dataTransazione?.time ?? 0) < since) continue;
    if (cents < 0) sums.expense -= cents;
    else sums.income += cents;
  }
  return sums;
}
