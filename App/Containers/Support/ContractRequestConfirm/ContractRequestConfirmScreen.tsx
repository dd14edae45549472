import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { leavePage } from '../../../Components/InfoPage';

/** Shown after the customer has requested a paper copy of a product's contract. */
export const ContractRequestConfirmScreen = () => (
  <ConfirmationPage
    title="Hai richiesto la copia del contratto!"
    text="La riceverai al tuo indirizzo di casa."
    button={{ text: 'Torna al prodotto', onPress: leavePage }}
  />
);
