import type { Coverage } from '../../../Models/insurance';
import type { Wish } from './changeRequest';

/** What the policy will cost a month, in cents. What is about to end doesn't count, and what is taken counts once. */
export function premiumAfter(allCoverages: Coverage[], wish: Wish): number {
  const staying = allCoverages.filter(({ coverage, endDate }) => !endDate && coverage !== wish.item.coverageCode);
  const taken = wish.kind === 'delete' ? 0 : wish.level.priceCost;
  return Math.round(staying.reduce((sum, { priceCost }) => sum + priceCost, taken) * 100);
}

/** The other packs of the policy, those that are about to end included. */
export const othersThan = (allCoverages: Coverage[], code: string): Coverage[] =>
  allCoverages.filter(({ coverage }) => coverage !== code);
