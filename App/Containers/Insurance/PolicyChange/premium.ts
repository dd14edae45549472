import type { Coverage } from '../../../Models/insurance';
import type { CoverageChange } from './changeRequest';

/**
 * The policy's monthly premium after the change, in cents. Coverages with an end date don't count, and a coverage that
 * ends but is added again counts once.
 */
export function premiumAfter(allCoverages: Coverage[], coverageChange: CoverageChange): number {
  const staying = allCoverages.filter(
    ({ coverage, endDate }) => !endDate && coverage !== coverageChange.item.coverageCode,
  );
  const taken = coverageChange.kind === 'delete' ? 0 : coverageChange.level.priceCost;
  return Math.round(staying.reduce((sum, { priceCost }) => sum + priceCost, taken) * 100);
}

/** All packs of the policy except the one with this code, including those that are about to end. */
export const othersThan = (allCoverages: Coverage[], code: string): Coverage[] =>
  allCoverages.filter(({ coverage }) => coverage !== code);
