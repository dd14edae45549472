import type { IdProduct } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { toPromotion } from './promotions';

export const usePromotions = () => useSelector(userSelectors.getLeads).map(toPromotion);

/** The kinds of offers shown with each product, in this order. */
const offersByProduct: Partial<Record<IdProduct, string[]>> = {
  C_COR: ['CCU', 'RISP', 'PP'],
  C_DEP: ['PP'],
  CA: ['UTI', 'PP'],
  C_DEB: ['CCU', 'PP'],
  PP: ['PP', 'CQS'],
  CQS: ['PP', 'CQS'],
};

/** The offers shown with a product: the first one of each kind. */
export function usePromotionsByProduct(type?: IdProduct) {
  const promotions = usePromotions();
  const hasDeposit = useSelector(userSelectors.getDepositAccountLightVisibleFromUI).length > 0;
  return ((type && offersByProduct[type]) ?? [])
    .filter((kind) => kind !== 'RISP' || !hasDeposit)
    .flatMap((kind) => promotions.find(({ subType }) => subType === kind) ?? []);
}
