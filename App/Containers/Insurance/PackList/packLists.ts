import type { Coverage, ProductPricing } from '../../../Models/insurance';

/** What the customer could add: what they can have first, then what they can't. A pack that ends can be taken again. */
export function packsToAdd(pricings: ProductPricing[], allCoverages: Coverage[]): ProductPricing[] {
  const held = (code?: string | null) => allCoverages.find(({ coverage }) => coverage === code);
  const available = pricings.filter(({ codeWarranty, flagIncompatible }) => {
    const own = held(codeWarranty);
    return flagIncompatible === false && (!own || own.endDate);
  });
  return [...available, ...pricings.filter((one) => one.flagIncompatible && !held(one.codeWarranty))];
}
