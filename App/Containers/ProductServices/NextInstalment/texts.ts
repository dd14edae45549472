import { fromContent } from '../../../Utils/contentText';

const help = (place: number, text: string) => ({
  link: fromContent(place, 'Come si calcola?', 'subtitle'),
  title: fromContent(place, 'Come si calcola?'),
  text: fromContent(place, text, 'text'),
});

export const texts = {
  back: 'Rimborsi e rate',
  title: fromContent(0, 'Totale prossima rata'),
  total: 'Totale prossima rata',
  help: help(
    0,
    "In questa sezione trovi l'importo da pagare per rimborsare la tua carta. La rata totale è composta da:\n-il totale degli utilizzi che hai effettuato con l'opzione fine mese\n-l'importo rateale mensile della carta stabilito da te\n-le rate promozionali ",
  ),
  details: 'Dettagli',
  skip: 'Salta la rata',
  sections: {
    OCF: {
      title: fromContent(3, 'Totale fine mese'),
      total: 'Totale fine mese',
      help: help(3, "Il totale fine mese è la somma degli utilizzi che hai effettuato con l'opzione fine mese"),
      none: "Non hai effettuato utilizzi con l'opzione fine mese",
    },
    PROMO: {
      title: fromContent(1, 'Totale promozionale'),
      total: 'Totale promozionale',
      help: help(
        1,
        'Il totale promozionale è la somma delle rate che devi rimborsare a seguito di utilizzi fatti con questa opzione',
      ),
      none: "Entro 3 giorni dall'utilizzo della tua carta, per importi superiori a 100 €, puoi decidere se rimborsare il tuo acquisto o prelievo in 3, 6, 9, 12 rate. In questa sezione troverai l'elenco delle rate da rimborsare",
    },
    REVOLVING: {
      title: fromContent(2, 'Totale rateale'),
      total: 'Totale rateale',
      help: undefined,
      none: '',
    },
  },
  revolvingText:
    'Il totale coincide con la rata che hai deciso di rimborsare mensilmente grazie al servizio "Scegli la rata".',
  chooseInstalment: 'Scegli la rata',
  modify: 'Modifica rimborso',
  modifyNote: "Opzione valida fino a 3 giorni dall'acquisto",
  change: {
    title: 'Modifica il tipo di rimborso',
    fromMovements: 'Lista movimenti',
    question: 'Scegli la nuova modalità di rimborso:',
    confirm: 'Conferma modifica rimborso',
    tooMany: 'Hai già raggiunto il limite massimo di 5 rimborsi promozionali contemporanei associati alla tua carta',
    failed: "Siamo spiacenti, si è verificato un errore: prova a ripetere l'operazione più tardi",
    cancelDrawer: {
      title: 'Annulla la modifica rimborso',
      text: 'Annullando la modifica rimborso perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di modifica rimborso?',
    },
    done: 'Hai modificato il tipo di\nrimborso!',
    toInstalment: 'Torna a Totale prossima rata',
  },
};
