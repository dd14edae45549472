import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Documentazioni\nperiodiche'),
  back: 'Indietro',
  digital: 'Solo digitale',
  paper: 'Digitale e cartaceo',
  format: 'Formato',
  email: 'Email dove ricevere le documentazioni',
  periodicity: "Periodicità dell'invio dell'estratto conto",
  modify: 'Modifica',
  formatHelp: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    title: fromContent(0, 'Formato'),
    text: fromContent(
      0,
      "Se scegli il formato solo digitale l'invio è gratuito, mentre con la scelta digitale e cartaceo, l'estratto conto ti arriverà a casa al costo di 2 € a invio",
      'text',
    ),
  },
  phoneHelp: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    linkAtPhone: fromContent(2, 'Come funziona?', 'subtitle'),
    title: 'Rimborso',
    text: fromContent(
      2,
      "Se rimborsi con bollettino e hai deciso di ricevere l'estratto conto in formato digitale, ogni mese ti invieremo un sms con le informazioni necessarie per pagare la rata in un ufficio postale",
      'text',
    ),
  },
  change: {
    back: 'Documentazioni periodiche',
    next: 'Avanti',
    titles: {
      account: fromContent(1, 'Modifica come ricevere le\ndocumentazioni...'),
      credit: fromContent(1, 'Modifica impostazioni'),
    },
    formats: { account: 'Formato', credit: 'Scegli il formato' },
    periodicity: 'Periodicità valida solo per estratto conto',
    wrongEmail: 'Indirizzo email non valido',
  },
  phone: {
    title: fromContent(2, 'Inserisci il numero di\ncellulare'),
    back: 'Documentazioni periodiche',
    label: 'Cellulare (+39)',
    next: 'Conferma',
  },
  cancelDrawer: {
    title: 'Abbandona la modifica impostazioni',
    text: 'Annullando la modifica impostazioni perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica impostazioni?',
  },
  done: { account: fromContent(2, 'Modifica completata!'), credit: fromContent(3, 'Operazione completata!') },
  closedLoan:
    'Questo servizio non è disponibile per le pratiche chiuse. Puoi trovare tutta la documentazione disponibile nella sezione Estratto conto e Documenti.',
  /** Step names for analytics. */
  steps: {
    index: 'Documentazioni periodiche',
    account: 'Modifica come ricevere le documentazioni periodiche',
    credit: 'Inserisci il numero di callulare',
  },
};
