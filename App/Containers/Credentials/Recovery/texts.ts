import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Recupero dati'),
  quit: {
    title: 'Abbandona il recupero dati',
    text: 'Annullando il recupero dati perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di recupero dati?',
  },
};

export const usernameTexts = {
  title: fromContent(0, 'Recupera il nome utente'),
  end: fromContent(2, 'Ti abbiamo inviato\nil tuo nome utente!'),
  text: fromContent(
    2,
    'Controlla la tua casella di posta, ti abbiamo\ninviato una e-mail con il tuo nome utente.',
    'subtitle',
  ),
};

export const passwordTexts = {
  title: fromContent(0, 'Recupera la tua password'),
  end: fromContent(2, 'Link di recupero\ninviato'),
  text: fromContent(
    2,
    'Controlla la tua casella di posta, ti abbiamo\ninviato una e-mail con il link di recupero',
    'subtitle',
  ),
};

export const newPasswordTexts = {
  title: fromContent(0, 'Inserisci la nuova password'),
  end: {
    title: fromContent(1, 'Ora hai una nuova password!'),
    text: fromContent(1, 'Utilizzala per entrare in area clienti e\neffettuare le tue operazioni', 'subtitle'),
  },
};
