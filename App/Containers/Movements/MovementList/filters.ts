import { inRange } from '../../../Components/ZynFiltersDrawer/filters';
import type { ListFilters } from '../../../Components/ZynFiltersDrawer/filters';
import type { MovementRow } from '../../../Models/movements';
import { addDays, startOfDay } from '../../../Utils/dates';
import { getAmount, isAmountPositive } from '../../../Utils/movementRows';
import { inPeriod } from '../../../Utils/periods';
import { isAccountList } from './movementLists';
import type { MovementList } from './movementLists';

const isMoneyIn = (row: MovementRow, list: MovementList) =>
  isAccountList(list) ? (row.importoFin ?? 0) >= 0 : !isAmountPositive(row);

/** A movement without a date stays whatever the period: nobody knows that it lies outside. */
export function filterMovements<Row extends MovementRow>(rows: Row[], filters: ListFilters, list: MovementList): Row[] {
  const { typology = 'eu' } = filters;
  const fits = inPeriod(filters);
  return rows.filter((row) => {
    const time = row.dataTransazione?.time;
    const cents = getAmount(row);
    return (
      (typology === 'eu' || isMoneyIn(row, list) === (typology === 'e')) &&
      (time == null || fits(time)) &&
      // An instalment that was given back is below any minimum; of other movements only the size counts.
      inRange(filters, list.repayment ? cents : Math.abs(cents))
    );
  });
}

/** The first of the last thirty days: whole days, since the clocks may have changed meanwhile. */
const monthAgo = (now: number) => addDays(startOfDay(now), -30).getTime();

/** What came in and went out during the last thirty days, in cents, both from zero up. */
export function sumLastMonth(rows: MovementRow[], now = Date.now()) {
  const sums = { income: 0, expense: 0 };
  const since = monthAgo(now);
  for (const { dataTransazione, importoFin } of rows) {
    const cents = importoFin ?? 0;
    if ((dataTransazione?.time ?? 0) < since) continue;
    if (cents < 0) sums.expense -= cents;
    else sums.income += cents;
  }
  return sums;
}
