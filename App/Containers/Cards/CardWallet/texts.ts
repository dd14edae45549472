import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Wallet'),
  tip: fromContent(0, 'Come funziona?', 'subtitle'),
  tipAndroid: fromContent(
    1,
    'Per gestire la carta sul wallet, vai direttamente sull’APP Samsung Pay, Apple Pay o Google Pay. Se decidi di disattivare la carta, vedrai la modifica anche in questa sezione.',
    'text',
  ),
  gotIt: 'Ok, ho capito',
  activateCard: 'Per poter collegare la tua carta al wallet devi prima attivarla',
  notLinked: 'Carta non collegata',
  linked: 'Carta aggiunta su Apple Wallet',
  linkedTo: 'Carta aggiunta su ',
  add: 'Aggiungi ad Apple Wallet',
  unavailable: 'Informazione al momento non disponibile',
  broken: 'Il servizio al momento non è disponibile per un problema tecnico. Riprova più tardi.',
  notShown: "Non è possibile procedere con l'aggiunta della carta",
  added: 'Carta aggiunta ad Apple Wallet',
  failed: "Errore durante l'aggiunta della carta ad Apple Wallet",
  debit: {
    back: 'Dettaglio carta di debito',
    tipIOS: fromContent(
      0,
      'Collega la tua carta di debito su Apple Wallet per effettuare gli acquisti con il tuo cellulare',
      'text',
    ),
  },
  credit: {
    back: 'Dettaglio carta di credito',
    text: 'Puoi collegare entrambi i numeri della tua carta',
    tipIOS: fromContent(
      0,
      'Collega la tua carta di credito su Apple Wallet per effettuare gli acquisti con il tuo cellulare',
      'text',
    ),
  },
};
