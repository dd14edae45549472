import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { getNextSkipDate, skipAvailable } from '../../../Utils/dates';

/**
 * Why the customer can't skip an instalment; undefined if they can. If the last skip is more than a year old, the bank
 * itself checks the number of skips.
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
