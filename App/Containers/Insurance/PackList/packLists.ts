import type { Coverage, ProductPricing } from '../../../Models/insurance';

/**
 * The packs that the customer doesn't have: first the available ones, then the incompatible ones. A pack of the policy
 * that has an end date can be added again.
 */
export function packsToAdd(pricings: ProductPricing[], allCoverages: Coverage[]): ProductPricing[] {
  const held = (code?: string | null) => allCoverages.find(({ coverage }) => coverage === code);
  const available = pricings.filter(({ codeWarranty, flagIncompatible }) => {
    const own = held(codeWarranty);
    return flagIncompatible === false && (!own || own.endDate);
  });
  return [...available, ...pricings.filter((one) => one.flagIncompatible && !held(one.codeWarranty))];
}
