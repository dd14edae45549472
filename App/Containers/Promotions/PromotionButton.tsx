import { ZynAdvertisingButton } from '../../Components/ZynAdvertisingButton';
import type { PageName } from '../../Services/tracking';
import type { Promotion } from './promotions';

/** An offer, and the page that it stands on. The terms of a loan are for reading only. */
export const PromotionButton = ({ promotion, page }: { promotion: Promotion; page: PageName }) => (
  <ZynAdvertisingButton
    {...promotion}
    textConfirmButton={promotion.subType === 'PP' ? 'Ok, ho capito' : undefined}
    onPress={() => promotion.onPress(page)}
  />
);
