import { ZynAdvertisingButton } from '../../Components/ZynAdvertisingButton';
import type { PageName } from '../../Services/tracking';
import type { Promotion } from './promotions';

/** The button for an offer. For a loan offer, the button in the drawer with the terms only closes the drawer. */
export const PromotionButton = ({ promotion, page }: { promotion: Promotion; page: PageName }) => (
  <ZynAdvertisingButton
    {...promotion}
    textConfirmButton={promotion.subType === 'PP' ? 'Ok, ho capito' : undefined}
    onPress={() => promotion.onPress(page)}
  />
);
