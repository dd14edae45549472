import { fromContent } from '../../../Utils/contentText';

export const texts = {
  choice: {
    title: fromContent(0, 'Scegli il conto da collegare'),
    back: 'Indietro',
    next: 'Avanti',
    holder: 'Intestatario',
    deposit: 'IBAN conto deposito',
    current: 'Attuale IBAN conto corrente collegato',
    choose: 'Scegli il Conto Corrente da collegare:',
    other: 'Voglio utilizzare un altro conto',
    field: "Inserisci l'IBAN del tuo C/C",
    checking: "Stiamo verificando l'IBAN…",
  },
  help: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    title: fromContent(0, 'Come funziona?'),
    text: fromContent(0, 'In questa sezione scegli quale conto corrente collegare al tuo conto deposito', 'text'),
    button: 'Ok, capito',
  },
  recap: {
    title: fromContent(1, 'Riepilogo'),
    next: 'Conferma',
    current: 'Attuale IBAN conto corrente collegato',
    wanted: 'Nuovo IBAN conto corrente collegato',
    addDocument: 'Aggiungi documento',
    needsDocument:
      "Per proseguire dovrai caricare un documento che attesti la titolarità dell'IBAN (es. Estratto Conto).",
  },
  form: {
    title: fromContent(2, 'Scarica il modulo'),
    next: 'Scarica modulo',
    text: fromContent(
      2,
      'Per completare la tua richiesta occorre scaricare il modulo, firmarlo e ricaricarlo in upload.',
      'note',
    ),
  },
  upload: {
    title: 'Aggiungi documento di titolarità',
    text: "Carica un documento contenente l'informazione dell'IBAN che ne dimostri la tua titolarità, es. un estratto conto.\nIl formato dovrà essere in PDF oppure scatta una foto. Dimensione massima 10Mb.",
    wrongType: 'È possibile caricare solo file in formato pdf',
  },
  pending: {
    title: fromContent(3, 'Richiesta in sospeso'),
    text: fromContent(3, 'Compila e inviaci il modulo\nper concludere la tua richiesta', 'subtitle'),
    upload: 'Carica il modulo',
  },
  done: {
    title: fromContent(4, "Hai modificato l'IBAN collegato!"),
    settings: 'Servizi e impostazioni',
    account: 'Conto Deposito',
  },
  cancelDrawer: {
    title: 'Abbandona la variazione IBAN',
    text: 'Annullando la procedura perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  problems: {
    wrongForm: 'Formato IBAN non valido.',
    isOurs: 'Non è possibile collegare il tuo Conto Deposito al Conto Corrente inserito',
    isSame: 'Il nuovo IBAN deve essere diverso da quello attuale',
    treasury: 'Il valore inserito nel campo IBAN/Numero conto non è corretto.',
    notSepa: "Puoi inserire solo IBAN dell'area SEPA",
    unchecked: 'Errore Verifica Iban',
    upload: 'Si è verificato un errore nel caricamento del file',
    tooLarge: 'La dimensione del file non può superare 3 Mb',
    emptyFile: 'Il file è vuoto: scegline un altro',
    noFile: 'Nessun documento selezionato',
  },
  uploaded: 'Il documento è stato caricato correttamente',
};
