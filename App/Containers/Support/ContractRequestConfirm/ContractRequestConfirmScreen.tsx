import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { leavePage } from '../../../Components/InfoPage';

/** The customer has asked for the paper copy of a contract, from the product's own page. */
export const ContractRequestConfirmScreen = () => (
  <ConfirmationPage
    title="Hai richiesto la copia del contratto!"
    text="La riceverai al tuo indirizzo di casa."
    button={{ text: 'Torna al prodotto', onPress: leavePage }}
  />
);
