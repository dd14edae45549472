import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Registrati'),
  next: 'Avanti',
  confirm: 'Conferma',
  goToLogin: 'Vai alla login',
  quit: {
    title: 'Abbandona la registrazione',
    text: 'Annullando la registrazione perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di registrazione?',
  },
  withClientCode: {
    title: 'NUMERO CLIENTE',
    subTitle1: 'Hai già un prodotto',
    cta: 'Usa il numero cliente',
  },
  withPreregistrationCode: {
    title: 'CODICE PRE REGISTRAZIONE',
    subTitle1: 'Hai già ricevuto il codice di',
    subTitle2: 'pre registrazione?',
    cta: 'Usa il codice',
  },
  clientCode: {
    label: 'Codice cliente',
    missing: 'Codice cliente richiesto',
    notDigits: 'Sono consentiti solo caratteri numerici',
    wrong: 'Inserire codice cliente valido',
  },
  preregistrationCode: {
    label: 'Codice pre registrazione',
    wrong: 'Inserire codice pre registrazione valido',
    tip: 'Dove lo trovo?',
    drawer: {
      title: 'Codice di pre registrazione',
      text: 'Il codice di pre registrazione ti è stato inviato per email dopo la nostra telefonata. Se non la trovi nella posta in arrivo, controlla lo SPAM.',
      button: 'Ok, capito',
    },
  },
  codeExpired: 'Il codice è scaduto. Torna indietro per riceverne un altro.',
  lockedOut: {
    title: 'Oops!',
    text: 'Il codice OTP non è corretto. Hai superato il\nnumero massimo di tentativi.',
    button: 'Torna alla login',
  },
  completed: {
    title: 'Hai completato la\nregistrazione con successo!',
    text: "Riceverai un'email di conferma.",
    button: 'Concludi',
  },
};

/** Each way to register has its own content document, with the texts at the same positions. */
export const identificationTexts = {
  identification: fromContent(1, 'Identificazione'),
  code: fromContent(2, 'Conferma via SMS'),
  backFromCode: fromContent(1, 'Codice fiscale'),
};
