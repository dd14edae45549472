import { store, useSelector } from '../../Store';
import type { RootState } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { byCustomer } from './CardDrawers/debitCardService';
import type { DebitCardInUse } from './CardDrawers/debitCardService';

/** The card of a dossier, once it has one. */
export const debitCardOf =
  (dossierNumber: string) =>
  (state: RootState): DebitCardInUse | undefined => {
    const card = userSelectors.getDebitCardLightSingle(dossierNumber)(state)?.debitCard?.[0];
    return card?.cardId ? (card as DebitCardInUse) : undefined;
  };

export const useDebitCard = (dossierNumber: string) => useSelector(debitCardOf(dossierNumber));

/** Who asks, as the services of the cards want to know it. */
export const ofCustomer = () => byCustomer(userSelectors.getNdg(store.getState()));
