import { useProductSettings } from '../../Containers/Products/Menus/useProductSettings';
import { cardDelivery } from '../../Containers/Products/questions';
import { useReads } from '../../Services/reads';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getCreditCardDeliveryUiStatus } from '../../Utils/productLookup';
import type { CardDelivery } from '../../Utils/productLookup';
import type { ProductSelection } from './configuration';
import { isToActivate, offers } from './products';
import type { EligibleProduct } from './products';

const none: EligibleProduct[] = [];
const nothing = () => none;

const arrived = ['RICEVUTA', 'SPEDITA_DA_3_GIORNI'];

/** New cards can be activated once they are with the customer, or should be. Undefined until the bank has told. */
function useArrivedCards(due: boolean): string[] | undefined {
  const sent = useSelector(userSelectors.getCartaZyneraVisibleFromUI).filter(isToActivate);
  const deliveries = useReads(sent.map((card) => ({ ...cardDelivery(card), waits: !due })));
  if (deliveries.some(({ isLoading }) => isLoading)) return undefined;
  const hasArrived = (delivery: CardDelivery | null | undefined) =>
    delivery !== undefined && arrived.includes(getCreditCardDeliveryUiStatus(delivery));
  return sent.filter((_, index) => hasArrived(deliveries[index]?.data)).map(({ dossierNumber }) => dossierNumber);
}

/** What the customer can choose from for a route; undefined while that isn't known. */
export function useEligibleProducts(route: string, selection: ProductSelection): EligibleProduct[] | undefined {
  const { kind, isServiceFromSettingsPage } = selection;
  const { getAllServicesAndSettings } = useProductSettings();
  const held = useSelector(offers[kind] ?? nothing);
  const isKnown = useSelector(userSelectors.areProductsKnown);
  const needsDelivery = kind === 'CA_ATTIVAZ';
  const atHand = useArrivedCards(needsDelivery);

  if (!isKnown || (needsDelivery && !atHand)) return undefined;
  const inUse = isServiceFromSettingsPage
    ? none
    : held.filter(({ isInUse, dossierNumber }) => isInUse && (!needsDelivery || atHand?.includes(dossierNumber)));
  if (inUse.length > 0) return inUse;
  // Also what isn't in use any more has its papers.
  return held.filter(({ dossierNumber }) =>
    // How a line is paid back stands in no list of products: its screen finds out.
    getAllServicesAndSettings({ type: kind, dossierNumber, tipoPag: 'M' }).some(({ screen }) => screen === route),
  );
}
