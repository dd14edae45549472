import { loadInControlSetting } from '../../Services/cardSettings';
import { goToCarteTab } from '../../Services/homeTabs';
import { canNavigateBack, navigate, navigateBack } from '../../Services/navigation';
import { actions, store } from '../../Store';
import type { DrawerType, ServiceDrawerParameters } from '../../Store/homeSlice';
import { userSelectors } from '../../Store/userSelectors';
import type { EligibleProduct } from './products';

/** Gives nothing when the session has expired. */
async function parametersFor(
  drawer: DrawerType,
  { dossierNumber, expirationDate }: EligibleProduct,
): Promise<ServiceDrawerParameters | undefined> {
  if (drawer === 'CA_PAUSE_RESUME') {
    const inControlSetting = await loadInControlSetting(dossierNumber, true);
    return inControlSetting && { dossierNumberOrId: dossierNumber, inControlSetting };
  }
  if (drawer === 'C_DEB_PAUSE_RESUME') {
    const { cardId, maskedPan } =
      userSelectors.getDebitCardLightSingle(dossierNumber)(store.getState())?.debitCard?.[0] ?? {};
    const inControlSetting = await loadInControlSetting(cardId ?? '', false);
    return inControlSetting && { dossierNumberOrId: cardId, inControlSetting, maskedPan };
  }
  return { dossierNumberOrId: dossierNumber, expirationDate };
}

function backToWhereItWasAsked(): void {
  if (canNavigateBack()) navigateBack();
  else navigate('Home');
}

/**
 * Opens a drawer for a card, unless the customer has gone elsewhere meanwhile. Rejects when the bank doesn't say what the
 * card may do.
 */
export async function openCardDrawer(type: DrawerType, card: EligibleProduct, isAwaited: () => boolean): Promise<void> {
  const parameters = await parametersFor(type, card);
  if (!parameters || !isAwaited()) return;
  store.dispatch(actions.setServiceDrawerOpen({ type, parameters }));
  if (type === 'CA_RIEMISSIONE_PIN' || type === 'C_DEB_RIEMISSIONE_PIN') backToWhereItWasAsked();
  else goToCarteTab(card.dossierNumber);
}
