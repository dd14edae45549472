import { texts as common } from '../Form/texts';

export const texts = {
  ...common,
  step3: { title: 'Aggiungi contribuente', backTitle: 'Scegli il contribuente', next: 'Avanti' },
  step4: { title: 'Dati del contribuente', backTitle: 'Aggiungi contribuente', next: 'Avanti' },
  step5: { title: 'Inserisci il numero di riferimento', backTitle: 'Dati del contribuente', next: 'Avanti' },
  step6: { title: 'Inserisci i dati del versamento', backTitle: 'Numero di riferimento', next: 'Avanti' },
  step7: {
    title: "Inserisci gli estremi dell'atto o del documento",
    backTitle: 'Dati del versamento',
  },
  step8: {
    title: 'Importo complessivo e data di esecuzione',
    backTitle: 'Estremi atto o documenti',
    next: 'Avanti',
    suspend: 'Sospendi',
  },
  recap: { title: 'Riepilogo', backTitle: 'Importo e data', next: 'Conferma con PASSWORD' },
  confirmation: {
    title: 'Hai richiesto il pagamento\ndi un F23!',
    text: "Controlla nella lista F23 e F24 l'avanzamento\ndello stato della tua richiesta",
  },
  cancelDrawer: {
    title: 'Abbandona F23',
    text: 'Annullando F23 perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  removal: 'Elimina il contribuente',
  payers: {
    first: 'Primo Contribuente',
    second: 'Secondo Contribuente',
    maybeSecond: 'Secondo Contribuente (facoltativo)',
    name: 'Nome',
    lastName: 'Cognome o ragione sociale',
    secondName: 'Nome e cognome o ragione sociale',
    fiscalCode: 'Codice fiscale o partita IVA',
  },
  referenceNumber: 'Numero di riferimento',
  office: {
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
