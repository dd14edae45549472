import { fromContent } from '../../../Utils/contentText';
import { texts as common } from '../Form/texts';
import { texts as payer } from '../Payer/texts';

export const texts = {
  ...common,
  book: { ...common.book, removal: { ...payer.removal, title: 'Conferma eliminazione' } },
  newDomicile: { title: fromContent(4, 'Domicilio Fiscale'), back: fromContent(3, 'Nuovo contribuente') },
  payerData: { title: fromContent(5, 'Dati del contribuente') },
  domicile: { title: fromContent(6, 'Inserisci il domicilio fiscale') },
  tributes: {
    first: { title: fromContent(7, 'Inserisci i tributi'), back: fromContent(6, 'Domicilio fiscale') },
    further: { title: fromContent(8, 'Aggiungi tributo'), back: 'Tributi' },
  },
  total: {
    ...common.total,
    title: fromContent(9, 'Importo complessivo e data di esecuzione'),
    back: fromContent(7, 'Inserisci i tributi'),
  },
  recap: { title: fromContent(11, 'Riepilogo'), back: fromContent(9, 'Importo e data') },
  confirmation: {
    title: fromContent(12, 'Hai richiesto il pagamento\ndi un F24 semplificato!'),
    text: fromContent(12, "Controlla nella lista F23 e F24 l'avanzamento\ndello stato della tua richiesta", 'subtitle'),
  },
  cancelDrawer: {
    title: 'Abbandona F24',
    text: 'Annullando F24 perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  payerRows: { name: 'Nome', lastName: 'Cognome o ragione sociale', fiscalCode: 'Codice fiscale o partita IVA' },
  domicileFields: {
    coobligor: 'Codice fiscale coobbligato',
    coobligorHint: 'Erede, genitore, tutore o curatore fallimentare',
    idCode: 'Codice identificativo',
    officeCode: 'Codice ufficio',
    actCode: 'Codice atto',
  },
  tribute: {
    heading: 'Tributo',
    operationIdentifier: 'Identificativo operazione',
    wrongIdentifier: 'Il valore inserito non è corretto',
    sectionCode: 'Sezione',
    tributeCode: 'Codice Tributo',
    authorityCode: 'Codice ente',
    marks: 'Seleziona',
    repentance: 'Ravv',
    realEstatesChanged: 'Imm/var',
    deposit: 'Acc',
    balance: 'Saldo',
    realEstatesNumber: 'Numero Imm',
    division: 'Rateaz/Mese rif',
    referenceYear: 'Anno di rif (AAAA)',
    deduction: 'Detrazione (€)',
    debtAmount: 'Importi a debito versati (€)',
    creditAmount: 'Importi a credito compensati (€)',
    another: 'Hai un altro tributo?',
    help: "Che cos'è?",
    add: 'Altro tributo',
  },
  notPositive: 'Non è possibile inserire un modello con saldo negativo o saldo a zero.',
  tooMany:
    'Questo F24 ha più di dieci tributi: dall’app non puoi riprenderlo. Accedi all’Area Clienti dal tuo browser web.',
};
