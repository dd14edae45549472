import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { getNextSkipDate, skipAvailable } from '../../../Utils/dates';

/**
 * Returns why the customer can't skip an instalment yet. Undefined if they have never skipped one, or not for a year:
 * then the bank itself checks the number of skips.
 */
export function skipObstacle(
  allowed: number | null | undefined,
  { dettaglioOpzione }: DettaglioPraticaEvasta,
): { kind: 'tooOften' } | { kind: 'tooSoon'; from: number } | undefined {
  const { numSaltiRataFatti, dataUltimoSalto } = dettaglioOpzione ?? {};
  const last = dataUltimoSalto?.time;
  if (last == null || skipAvailable(last)) return undefined;
  return allowed != null && allowed === numSaltiRataFatti
    ? { kind: 'tooOften' }
    : { kind: 'tooSoon', from: getNextSkipDate(last) };
}
