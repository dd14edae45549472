export const texts = {
  title: 'Documentazioni\nperiodiche',
  back: 'Indietro',
  howItWorks: 'Come funziona?',
  digital: 'Solo digitale',
  paper: 'Digitale e cartaceo',
  format: 'Formato',
  email: 'Email dove ricevere le documentazioni',
  periodicity: "Periodicità dell'invio dell'estratto conto",
  modify: 'Modifica',
  formatDrawer: {
    title: 'Formato',
    text: "Se scegli il formato solo digitale l'invio è gratuito, mentre con la scelta digitale e cartaceo, l'estratto conto ti arriverà a casa al costo di 2 € a invio",
  },
  phoneDrawer: {
    title: 'Rimborso',
    text: "Se rimborsi con bollettino e hai deciso di ricevere l'estratto conto in formato digitale, ogni mese ti invieremo un sms con le informazioni necessarie per pagare la rata in un ufficio postale",
  },
  change: {
    back: 'Documentazioni periodiche',
    next: 'Avanti',
    /** Of accounts and of all others. */
    titles: { account: 'Modifica come ricevere le\ndocumentazioni...', credit: 'Modifica impostazioni' },
    formats: { account: 'Formato', credit: 'Scegli il formato' },
    periodicity: 'Periodicità valida solo per estratto conto',
    wrongEmail: 'Indirizzo email non valido',
  },
  phone: {
    title: 'Inserisci il numero di\ncellulare',
    label: 'Cellulare (+39)',
    next: 'Conferma',
  },
  cancelDrawer: {
    title: 'Abbandona la modifica impostazioni',
    text: 'Annullando la modifica impostazioni perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica impostazioni?',
  },
  done: { account: 'Modifica completata!', credit: 'Operazione completata!' },
  closedLoan:
    'Questo servizio non è disponibile per le pratiche chiuse. Puoi trovare tutta la documentazione disponibile nella sezione Estratto conto e Documenti.',
  /** What analytics call the steps. */
  steps: {
    index: 'Documentazioni periodiche',
    account: 'Modifica come ricevere le documentazioni periodiche',
    credit: 'Inserisci il numero di callulare',
  },
};
