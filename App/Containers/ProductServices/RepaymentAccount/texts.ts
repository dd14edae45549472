import { fromContent } from '../../../Utils/contentText';

export const texts = {
  intro: {
    title: fromContent(0, 'Modifica modalità rimborso'),
    back: 'Indietro',
    howTo: fromContent(0, 'Come funziona?', 'subtitle'),
    helpTitle: fromContent(0, 'Come funziona?'),
    mode: 'Modalità rimborso',
    fromAccount: 'Addebito su c/c',
    bySlip: 'Bollettino',
    iban: 'IBAN',
    button: 'Modifica',
    explainAccount: fromContent(0, "Modifica l'IBAN su cui ricevere l'addebito delle rate.", 'text'),
    explainSlip: "Inserisci l'IBAN per passare al rimborso con addebito sul tuo conto corrente",
  },
  name: {
    title: fromContent(1, "Inserisci i dati\ndell'intestatario"),
    back: 'Modifica modalità di rimborso',
    next: 'Avanti',
  },
  fiscalCode: {
    title: fromContent(2, "Inserisci i dati\ndell'intestatario"),
    back: "Inserisci i dati dell'intestatario",
    next: 'Avanti',
  },
  account: {
    title: fromContent(3, "Inserisci il cellulare e l'IBAN"),
    back: "Inserisci i dati dell'intestatario",
    next: 'Avanti',
    checking: "Verifica dell'IBAN in corso…",
    again: "Verifica di nuovo l'IBAN",
  },
  recap: { title: fromContent(4, 'Riepilogo'), back: "Inserisci il cellulare e l'IBAN", next: 'Conferma' },
  print: {
    title: fromContent(5, 'Stampa il modulo'),
    back: 'Riepilogo',
    next: 'Scarica modulo',
    text: fromContent(
      5,
      'Per poter procedere con la tua richiesta, occorre stampare, firmare e spedire il modulo',
      'firstParameter',
    ),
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
    title: fromContent(6, 'La tua richiesta\nè in sospeso!'),
    tracked: 'La tua richiesta è in sospeso!',
    text: fromContent(6, 'Una volta ricevuto il tuo modulo, ti\ninvieremo una email di conferma', 'subtitle'),
  },
  signed: 'Hai firmato\ndigitalmente!',
  leave: 'Torna a rimborsi e rate',
  cancelDrawer: {
    title: 'Abbandona la modifica modalità di rimborso',
    text: 'Annullando la modifica modalità di rimborso perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica modalità di rimborso?',
  },
  problems: {
    name: 'Usa solo lettere, senza accenti',
    noIban: 'Il campo non è valorizzato',
    wrongIban: 'Inserisci un IBAN valido, a te intestato. Non sono accettati IBAN associati a Carte Prepagate',
    refusedIban: 'IBAN non valido',
    uncheckedIban: 'IBAN non ancora verificato',
    sameIban: "Iban non valido. L'addebito avviene già su questo Iban",
    fiscalCode: 'Errore validazione codice fiscale',
    noForm: 'Si è verificato un errore nel download del file.',
    unavailable: 'Servizio momentaneamente non disponibile. Riprova più tardi.',
    notSigned: "L'operazione non è andata a buon fine.",
    error: 'Si è verificato un errore',
  },
};

/** `value` is the nationality's code in the bank's servlets. */
export const nationalities = [
  { value: 'I', label: 'Italiana' },
  { value: 'C', label: 'Unione Europea' },
  { value: 'E', label: 'Extra Unione Europea' },
] as const;
