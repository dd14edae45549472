import { ZynAdvertisingButton } from '../../Components/ZynAdvertisingButton';
import type { PageName } from '../../Services/tracking';
import type { Promotion } from './promotions';

/** The button for an offer. The drawer with a loan offer's terms only informs: its button doesn't open the offer. */
export const PromotionButton = ({ promotion, page }: { promotion: Promotion; page: PageName }) => (
  <ZynAdvertisingButton
    {...promotion}
    textConfirmButton={promotion.subType === 'PP' ? 'Ok, ho capito' : undefined}
    onPress={() => promotion.onPress(page)}
  />
);
