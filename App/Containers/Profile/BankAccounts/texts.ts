export const texts = {
  title: 'Inserisci nuovo IBAN',
  back: 'Indietro',
  next: 'Avanti',
  iban: 'IBAN',
  summary: 'Riepilogo',
  confirm: 'Conferma con OTP',
  confirmation: {
    title: 'La tua richiesta di inserimento IBAN è stata inviata!',
    text: 'Riceverai una mail di conferma',
    button: 'Ok, ho capito',
  },
  cancelDrawer: {
    title: 'Abbandona modifica IBAN',
    text: 'Annullando la modifica iban perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica iban?',
  },
  onlyItalian: 'Puoi inserire solo IBAN italiani',
  notOwn: 'IBAN non valido',
  refused: 'Iban non valido',
  notChecked: 'si è verificato un errore, riprova',
  failed: 'Si è verificato un errore.',
};
