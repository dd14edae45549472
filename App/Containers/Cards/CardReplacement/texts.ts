import { fromContent } from '../../../Utils/contentText';

/**
 * Reasons for requesting a new card, with the codes of this service. Compared with the codes of the card lock, "P" and
 * "R" are swapped.
 */
export const issuingReasons = {
  P: { title: 'Furto', recap: 'Furto' },
  R: { title: 'Smarrimento', recap: 'Smarrimento' },
  D: { title: 'Altro motivo', recap: 'Altro' },
} as const;

const recap = { next: 'Conferma con OTP', card: 'Numero carta', reason: 'Motivo riemissione' };

/**
 * Texts of the last page. `place` is their position in the content document, which differs between credit and debit
 * cards. `arrival` says when and where the card arrives.
 */
const confirmation = (place: number, arrival = 'per raccomandata entro 15 giorni') => ({
  title: fromContent(place, 'Hai richiesto la riemissione della carta!'),
  text: fromContent(
    place,
    `Riceverai la tua carta ${arrival}. Il nuovo PIN associato alla carta ti arriverà in una spedizione separata`,
    'subtitle',
  ),
});

export const texts = {
  credit: {
    intro: {
      title: fromContent(0, 'Riemissione carta'),
      text: fromContent(0, 'Richiedi la riemissione della carta', 'firstParameter'),
      button: 'Richiedi riemissione carta',
    },
    reason: { back: 'Riemissione carta', title: fromContent(1, 'Scegli il motivo della riemissione'), next: 'Avanti' },
    recap: {
      ...recap,
      back: 'Indietro',
      title: fromContent(2, 'Riepilogo'),
      document: 'Caricamento documento di identità',
      documentState: 'Caricamento effettuato',
    },
    confirmation: { ...confirmation(3), button: 'Torna a Servizi e impostazioni' },
  },
  debit: {
    reason: { back: 'Carta di debito', title: 'Indica il motivo della\nriemissione', next: 'Avanti' },
    delivery: { back: 'Motivo di riemissione', title: 'Scegli dove ricevere la\ncarta', next: 'Avanti' },
    recap: {
      ...recap,
      back: 'Invio nuova carta',
      title: fromContent(3, 'Riepilogo'),
      delivery: 'La carta verrà spedita',
      branch: 'Presso',
    },
    drawer: 'Scegli dove far spedire\nla tua Carta di debito',
  },
  cancelDrawer: {
    title: 'Abbandona la riemissione carta',
    text: 'Annullando la riemissione carta perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di riemissione carta?',
  },
  problems: {
    busy: 'Qualcosa è andato storto, riprova in un secondo momento.',
    already: "L'operazione non è andata a buon fine perché esiste già una richiesta di riemissione in corso",
    wrongPassword: 'Password errata!',
  },
};

export const debitConfirmation = (arrival?: string) => ({
  ...confirmation(4, arrival),
  button: 'Torna alla Carta di debito',
});

/** The texts that analytics receive, for credit and debit cards alike. */
export const tracked = {
  reason: 'Scegli il motivo della riemissione',
  recap: 'Riepilogo',
  done: 'Hai richiesto la riemissione della carta',
  // Analytics still expect the old spelling "perchè".
  already: "L'operazione non è andata a buon fine perchè esiste già una richiesta di riemissione in corso",
};
