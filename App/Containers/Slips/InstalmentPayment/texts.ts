import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Pagamento rata\nZynera'),
  back: 'Indietro',
  help: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    title: fromContent(0, 'Come funziona?'),
    text: fromContent(
      0,
      'Puoi effettuare il pagamento utilizzando una Carta di Credito non emessa da Zynera (Carta Visa/Visa Electron, Mastercard o Maestro).',
      'text',
    ),
    button: 'Ok, capito',
  },
  loans: 'Prestiti personali',
  cards: 'Carte di credito',
  none: 'Nessun prodotto disponibile per questo servizio',
  step: {
    loan: fromContent(1, 'La tua rata'),
    card: fromContent(2, "Scegli l'importo della tua rata"),
    back: 'Pagamento rata Zynera',
    next: 'Avanti',
  },
  cancelDrawer: {
    title: 'Abbandona pagamento rata',
    text: 'Annullando la procedura perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  late: 'Importo in ritardo',
  granted: 'Credito concesso',
  instalment: 'Rata',
  choose: "Scegli l'importo della rata",
  usual: 'La tua rata',
  own: 'Rata personalizzata',
  ownNote: '(superiore alla tua rata attuale)',
  amount: 'Altro importo',
  failed: 'Si è verificato un errore',
};
