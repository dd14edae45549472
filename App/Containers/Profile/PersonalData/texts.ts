import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'I tuoi dati'),
  back: 'Profilo',
  howTo: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    title: fromContent(0, 'Come funziona?'),
    text: fromContent(
      0,
      'Controlla e modifica i tuoi dati nel caso in cui non siano aggiornati correttamente. Per modificare i consensi relativi ai tuoi dati personali, vai alla sezione Privacy sul sito',
      'text',
    ),
    button: 'Ok, ho capito',
  },
  download: 'Scarica i tuoi dati in PDF',
  registry: 'Dati anagrafici',
  secondary: 'Dati secondari',
  modify: 'Modifica',
  deleteAccount: 'Elimina account',
};

export const exportTexts = {
  link: 'Ricevi i tuoi dati via email',
  title: 'Esportazione dati anagrafici',
  text: 'Riceverai i tuoi dati personali, in formato PDF, via email all’indirizzo ',
  button: 'Esporta',
  done: "L'operazione è andata a buon fine.",
  doneText: 'Controlla la tua casella email',
  leave: 'Torna a dati utente',
};
