export const texts = {
  intro: {
    title: 'Modifica modalità rimborso',
    back: 'Indietro',
    howTo: 'Come funziona?',
    mode: 'Modalità rimborso',
    fromAccount: 'Addebito su c/c',
    bySlip: 'Bollettino',
    iban: 'IBAN',
    button: 'Modifica',
    explainAccount: "Modifica l'IBAN su cui ricevere l'addebito delle rate.",
    explainSlip: "Inserisci l'IBAN per passare al rimborso con addebito sul tuo conto corrente",
  },
  holder: { title: "Inserisci i dati\ndell'intestatario", back: 'Modifica modalità di rimborso', next: 'Avanti' },
  person: { title: "Inserisci i dati\ndell'intestatario", back: "Inserisci i dati dell'intestatario", next: 'Avanti' },
  account: {
    title: "Inserisci il cellulare e l'IBAN",
    back: "Inserisci i dati dell'intestatario",
    next: 'Avanti',
  },
  recap: { title: 'Riepilogo', back: "Inserisci il cellulare e l'IBAN", next: 'Conferma' },
  print: {
    title: 'Stampa il modulo',
    back: 'Riepilogo',
    next: 'Scarica modulo',
    text: 'Per poter procedere con la tua richiesta, occorre stampare, firmare e spedire il modulo',
  },
  labels: {
    name: 'Nome',
    surname: 'Cognome',
    fiscalCode: 'Codice fiscale',
    nationality: 'Nazionalità',
    phone: 'Cellulare (+39)',
    iban: 'IBAN',
    age: 'Da quanto hai aperto il conto',
  },
  signature: { title: 'Modifica modalità di pagamento', tracked: 'Firma digitale' },
  pending: {
    title: 'La tua richiesta\nè in sospeso!',
    tracked: 'La tua richiesta è in sospeso!',
    text: 'Una volta ricevuto il tuo modulo, ti\ninvieremo una email di conferma',
  },
  signed: 'Hai firmato\ndigitalmente!',
  leave: 'Torna a rimborsi e rate',
  cancelDrawer: {
    title: 'Abbandona la modifica modalità di rimborso',
    text: 'Annullando la modifica modalità di rimborso perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica modalità di rimborso?',
    button: 'Sì, voglio abbandonare',
  },
  problems: {
    noIban: 'Il campo non è valorizzato',
    wrongItalian: 'Inserisci un IBAN valido , a te intestato. Non sono accettati IBAN associati a Carte Prepagate',
    wrongForeign: 'Inserisci un IBAN valido, a te intestato. Non sono accettati IBAN associati a Carte Prepagate',
    refusedIban: 'IBAN non valido',
    sameIban: "Iban non valido. L'addebito avviene già su questo Iban",
    fiscalCode: 'Errore validazione codice fiscale',
    noForm: 'Si è verificato un errore nel download del file.',
    unavailable: 'Servizio momentaneamente non disponibile. Riprova più tardi.',
    notSigned: "L'operazione non è andata a buon fine.",
    error: 'Si è verificato un errore',
  },
};

/** Where the account's holder belongs, by the servlets' codes. */
export const nationalities = [
  { value: 'I', label: 'Italiana' },
  { value: 'C', label: 'Unione Europea' },
  { value: 'E', label: 'Extra Unione Europea' },
] as const;
