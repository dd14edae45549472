import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Totale prossima rata',
  title: fromContent(0, 'Salto rata'),
  help: fromContent(0, 'Come funziona?', 'subtitle'),
  helpText: fromContent(
    0,
    "Salta la rata della tua carta. Ti ricordiamo che l'importo del totale fine mese non può essere compreso nel salto.",
    'text',
  ),
  list: 'I tuoi salti rata',
  none: 'Non hai ancora effettuato salti rata',
  begin: 'Salta la rata',
  details: {
    title: fromContent(1, 'Dettaglio salto rata'),
    state: 'Stato',
    inserted: 'Data inserimento',
    due: 'Scadenza per cui è richiesto il salto',
    amount: 'Importo saltato',
    next: 'Data del possibile prossimo salto',
  },
  request: {
    title: fromContent(3, 'Salto rata'),
    back: 'Indietro',
    next: 'Avanti',
    revolving: 'Totale rateale',
    promo: 'Totale promozionale',
  },
  recap: { title: fromContent(4, 'Riepilogo'), back: 'Indietro', next: 'Conferma' },
  refused: {
    title: "Non puoi procedere con l'operazione",
    text: '<p>Ti ricordiamo che per usufruire del salto rata è necessario che:</p>\n<ul style="list-style-position: inside;">\n<li>siano trascorsi almeno 6 mesi dal primo utilizzo della tua carta</li>\n<li>il rimborso delle tue rate sia regolare</li>\n<li>devono essere trascorsi almeno 11 mesi dal primo utilizzo dalla precedente esecuzione del servizio Salto rata sulla carta</li>\n<li>la somma dell\'importo rateale e promozionale non deve essere uguale a zero</li>\n</ul>\n',
  },
  cancelDrawer: {
    title: 'Abbandona il salto rata',
    text: 'Annullando il salto rata perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di salto rata?',
  },
  done: {
    title: fromContent(5, 'La tua richiesta di saltare la rata è stata inviata!'),
    text: 'Riceverai una email di conferma con il riepilogo delle condizioni',
    button: 'Ok, ho capito',
  },
};
