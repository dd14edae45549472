import { lazyScreens } from '../../Components/LazyScreen';

declare module '../../Services/navigation' {
  interface Routes {
    PromotionDetail: { selectedLeadIndex?: number } | undefined;
    /** The product to request: "CA", "PP", "CC" or "CD". */
    PromotionRequest: { productType?: string } | undefined;
  }
}

const { PromotionOverview, ...routes } = lazyScreens(
  () => import('./screens'),
  ['PromotionOverview', 'PromotionDetail', 'PromotionRequest'],
);

/** The home's menu tab shows this screen, so it has no route of its own. */
export { PromotionOverview };

export const promotionRoutes = { Auth: routes };
