import { lazyScreens } from '../../Components/LazyScreen';

declare module '../../Services/navigation' {
  interface Routes {
    PromotionDetail: { selectedLeadIndex?: number } | undefined;
    /** "CA", "PP", "CC" or "CD". */
    PromotionRequest: { productType?: string } | undefined;
  }
}

const { PromotionOverview, ...routes } = lazyScreens(
  () => import('./screens'),
  ['PromotionOverview', 'PromotionDetail', 'PromotionRequest'],
);

/** Shown in the home's menu tab. */
export { PromotionOverview };

export const promotionRoutes = { Auth: routes };
