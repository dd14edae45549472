export const texts = {
  title: 'Pagamento rata\nZynera',
  back: 'Indietro',
  help: 'Come funziona?',
  helpText:
    'Puoi effettuare il pagamento utilizzando una Carta di Credito non emessa da Zynera (Carta Visa/Visa Electron, Mastercard o Maestro).',
  helpButton: 'Ok, capito',
  loans: 'Prestiti personali',
  cards: 'Carte di credito',
  none: 'Nessun prodotto disponibile per questo servizio',
  step: {
    loan: 'La tua rata',
    card: "Scegli l'importo della tua rata",
    back: 'Pagamento rata Zynera',
    next: 'Avanti',
  },
  cancelDrawer: {
    title: 'Abbandona pagamento rata',
    text: 'Annullando la procedura perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare?',
  },
  late: 'Importo in ritardo',
  granted: 'Credito concesso',
  choose: "Scegli l'importo della rata",
  usual: 'La tua rata',
  own: 'Rata personalizzata',
  ownNote: '(superiore alla tua rata attuale)',
  amount: 'Altro importo',
  failed: 'Si è verificato un errore',
};
