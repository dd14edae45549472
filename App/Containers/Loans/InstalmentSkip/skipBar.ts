import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { getNextSkipDate, skipAvailable } from '../../../Utils/dates';

/** What stands in the way of another skip; nothing when a year has passed. Then the bank judges how many there were. */
export function skipBar(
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
