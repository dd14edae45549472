import { fromContent } from '../../../Utils/contentText';
import { texts as common } from '../Form/texts';
import { texts as payer } from '../Payer/texts';

export const texts = {
  ...common,
  book: {
    ...common.book,
    removal: {
      ...payer.removal,
      title: fromContent(2, 'Elimina il contribuente'),
      text: fromContent(2, payer.removal.text, 'subtitle'),
    },
  },
  secondPayer: {
    title: fromContent(4, 'Aggiungi contribuente'),
    back: fromContent(1, 'Scegli il contribuente'),
    heading: 'Secondo Contribuente (facoltativo)',
  },
  payers: { title: fromContent(5, 'Dati del contribuente') },
  reference: { title: fromContent(6, 'Inserisci il numero di riferimento') },
  office: {
    title: fromContent(7, 'Inserisci i dati del versamento'),
    back: fromContent(6, 'Numero di riferimento'),
  },
  tributes: {
    title: fromContent(8, "Inserisci gli estremi dell'atto o del documento"),
    back: fromContent(7, 'Dati del versamento'),
  },
  total: {
    ...common.total,
    title: fromContent(9, 'Importo complessivo e data di esecuzione'),
    back: fromContent(8, 'Estremi atto o documenti'),
  },
  recap: { title: fromContent(11, 'Riepilogo'), back: fromContent(9, 'Importo e data') },
  confirmation: {
    title: fromContent(12, 'Hai richiesto il pagamento\ndi un F23!'),
    text: fromContent(12, "Controlla nella lista F23 e F24 l'avanzamento\ndello stato della tua richiesta", 'subtitle'),
  },
  cancelDrawer: {
    title: 'Abbandona F23',
    text: 'Annullando F23 perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  payerRows: {
    first: 'Primo Contribuente',
    second: 'Secondo Contribuente',
    name: 'Nome',
    lastName: 'Cognome o ragione sociale',
    secondName: 'Nome e cognome o ragione sociale',
    fiscalCode: 'Codice fiscale o partita IVA',
  },
  referenceNumber: 'Numero di riferimento',
  officeFields: {
    officeCode: 'Codice ufficio ente',
    subOfficeCode: 'Sub codice ufficio ente',
    zoneCode: 'Codice territoriale',
    complainCode: 'Codice contenzioso',
    descriptionCode: 'Codice causale',
  },
  year: 'Anno (AAAA)',
  number: 'Numero',
  tribute: {
    heading: 'Tributo',
    tributeCode: 'Codice Tributo',
    amount: 'Importo versamento (€)',
    recipientCode: 'Codice Destinatario',
    another: 'Hai un altro tributo?',
    help: "Che cos'è?",
    add: 'Aggiungi un altro tributo',
    wrong: 'Il valore inserito non è valido',
  },
  wrong: 'Il valore inserito non è corretto',
};
