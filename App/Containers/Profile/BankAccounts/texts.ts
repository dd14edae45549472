import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Inserisci nuovo IBAN'),
  back: 'Indietro',
  next: 'Avanti',
  iban: 'IBAN',
  summary: fromContent(1, 'Riepilogo'),
  confirm: 'Conferma con OTP',
  confirmation: {
    title: fromContent(2, 'La tua richiesta di inserimento IBAN è stata inviata!'),
    text: fromContent(2, 'Riceverai una mail di conferma', 'subtitle'),
    button: 'Ok, ho capito',
  },
  cancelDrawer: {
    title: 'Abbandona modifica IBAN',
    text: 'Annullando la modifica IBAN perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica IBAN?',
  },
  onlyItalian: 'Puoi inserire solo IBAN italiani',
  refused: 'IBAN non valido',
  notChecked: 'si è verificato un errore, riprova',
  failed: 'Si è verificato un errore.',
};
