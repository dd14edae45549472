import { trackPushEvent } from '../../Services/pushEvents';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { lastFour } from './debitCard';

type CardService = `carta-${'cred' | 'deb'}-${'attivazione' | 'blocco' | 'riemiss' | 'riemiss-pin'}`;

/** Tells the bank's marketing how a card's service has ended. Of the card it learns the last digits. */
export const trackCardEvent = (service: CardService, outcome: 'ok' | 'ko', number?: string | null): void =>
  trackPushEvent(`${service}-${outcome}`, {
    NUMERO_CARTA: lastFour(number),
    ...(service.startsWith('carta-cred') && { COD_ACC_TLM: userSelectors.getBauPersona(store.getState())?.accordo }),
  });
