import type { IdProduct } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { toPromotion } from './promotions';

/** What the bank offers the customer now. */
export const usePromotions = () => useSelector(userSelectors.getLeads).map(toPromotion);

/** Which kinds of offers stand beside a product, in their order. */
const besides: Partial<Record<IdProduct, string[]>> = {
  C_COR: ['CCU', 'RISP', 'PP'],
  C_DEP: ['PP'],
  CA: ['UTI', 'PP'],
  C_DEB: ['CCU', 'PP'],
  PP: ['PP', 'CQS'],
  CQS: ['PP', 'CQS'],
};

/** The offers that stand beside a product: the first of each kind. */
export function usePromotionsByProduct(type?: IdProduct) {
  const promotions = usePromotions();
  const hasDeposit = useSelector(userSelectors.getDepositAccountLightVisibleFromUI).length > 0;
  return ((type && besides[type]) ?? [])
    .filter((kind) => kind !== 'RISP' || !hasDeposit)
    .flatMap((kind) => promotions.find(({ subType }) => subType === kind) ?? []);
}
