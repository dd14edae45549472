import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Indietro',
  counts: {
    title: fromContent(0, 'Cambia rata'),
    back: 'Opzioni flessibili',
    next: 'Avanti',
    allowed: 'Numero cambi rata previsti da contratto',
    done: 'Numero cambi rata effettuati',
    howTo: fromContent(0, 'Come funziona?', 'subtitle'),
    explanation: fromContent(
      0,
      'Puoi aumentare o abbassare la rata in base alle tue esigenze. Aumentandola, la durata del tuo finanziamento si accorcerà, viceversa, se scegli di abbassarla, la durata si allungherà.',
      'text',
    ),
  },
  choice: {
    loan: { back: 'Cambia rata', title: fromContent(1, "Scegli l'importo della rata"), next: 'Avanti' },
    card: { back: 'Indietro', title: fromContent(0, "Modifica l'importo della tua rata"), next: 'Conferma' },
    current: 'Rata attuale',
    heading: "Scegli l'importo della rata:",
    ownHeading: "Scegli l'importo della rata revolving",
    least: 'Rata minima',
    most: 'Rata massima',
    own: 'Rata personalizzata',
    ownText: 'Importo tra il minimo e il massimo',
    amount: 'Importo rata (€)',
  },
  recap: {
    loan: { back: 'Cambia rata', title: fromContent(2, 'Riepilogo'), next: 'Conferma' },
    card: { back: "Modifica l'importo della tua rata", title: fromContent(1, 'Riepilogo'), next: 'Conferma' },
    current: 'Rata attuale',
    chosen: 'Nuova rata',
    loanPlan: 'Nuovo piano di rimborso:',
    loanNote:
      'Gli eventuali pagamenti insoluti, accordati o agevolati si aggiungeranno a questo nuovo piano di rimborso.',
    cardPlan: 'Nuovo piano di ammortamento:',
    cardNote:
      "Il prospetto ha la finalità di rappresentare gli effetti del cambio rata sul rimborso del Totale rateale calcolato all'ultimo estratto conto. Non sostituisce le condizioni contrattuali sottoscritte, non tiene conto di eventuali modifiche, di utilizzi intervenuti successivamente alla data dell'estratto conto o di condizioni promozionali presenti sulla linea di credito.",
    duration: 'Durata',
    inInstalments: 'Importo rateale',
    statement: "riferito all'estratto conto del ",
    instalments: 'Riepilogo rate',
    credit: 'La disponibilità della carta ricostituita con la rata scelta:',
    instalment: 'Rata',
    last: 'Ultima rata',
    premium: 'con un premio mensile per assicurazione facoltativa di ',
  },
  done: {
    loan: {
      title: fromContent(3, 'Hai richiesto di cambiare\nla rata!'),
      tracked: 'Hai richiesto di cambiare la tua rata!',
      text: fromContent(3, 'Ti invieremo una email di conferma', 'subtitle'),
      button: 'Torna a Servizi e impostazioni',
    },
    card: {
      title: fromContent(2, 'Hai inserito la\ntua richiesta!'),
      tracked: 'Hai inserito la tua richiesta!',
      text: fromContent(2, 'Ti invieremo una email di conferma', 'subtitle'),
      more: 'Puoi richiedere una somma di denaro\nsenza commissioni utilizzando il servizio\n',
      link: 'Anticipo contanti',
      button: 'Torna a Rimborsi e rate',
    },
  },
  tooSoon: {
    title: 'Non è trascorso il tempo minimo previsto tra le operazioni.',
    text: 'Come previsto dal tuo contratto, puoi scegliere di cambiare la rata dal ',
  },
  tooOften: {
    title: 'Hai raggiunto il limite massimo di cambi rata.',
    text: 'Al momento non è possibile effettuare altri cambi o salti rata.',
  },
  notFlexible: 'La rata di questo prestito non può essere cambiata.',
  notAllowed: "Non è al momento possibile procedere con l'operazione",
  cancelDrawer: {
    title: 'Abbandona il cambio rata',
    text: 'Annullando il cambio rata perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di cambio rata?',
  },
};
