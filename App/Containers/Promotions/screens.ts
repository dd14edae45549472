export { PromotionDetailScreen as PromotionDetail } from './PromotionDetailScreen';
export { PromotionOverviewScreen as PromotionOverview } from './PromotionOverviewScreen';
export { PromotionRequestScreen as PromotionRequest } from './PromotionRequestScreen';
