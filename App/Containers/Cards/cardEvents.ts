import { trackPushEvent } from '../../Services/pushEvents';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { lastFour } from './debitCard';

type CardService = `carta-${'cred' | 'deb'}-${'attivazione' | 'blocco' | 'riemiss' | 'riemiss-pin'}`;

/**
 * Reports the outcome of a card service to the bank's marketing. Of the card's number, the event only contains the last
 * four digits.
 */
export const trackCardEvent = (service: CardService, outcome: 'ok' | 'ko', number?: string | null): void =>
  trackPushEvent(`${service}-${outcome}`, {
    NUMERO_CARTA: lastFour(number),
    ...(service.startsWith('carta-cred') && { COD_ACC_TLM: userSelectors.getBauPersona(store.getState())?.accordo }),
  });
