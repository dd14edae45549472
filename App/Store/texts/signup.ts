/*
 * Holds the Italian texts of the registration flow, from the choice of how to identify oneself,
 * through the data for that choice and the new credentials, to the closing message. The three
 * buttons of `step1` lead to a client number, a pre-registration code or a credit card, and
 * `step2` has the labels and errors for each of these. The object is plain data, and `satisfies`
 * makes a key that `TextTree` doesn't name, or one left out, a type error.
 */
import type { TextTree } from './tree';

/**
 * Error numbers count per field and share no meaning: `error4` is the 25-character maximum for the
 * password but the ban on blanks for the username. The limits quoted, 5 to 25 characters for the
 * username and 8 to 25 for the password, are only words, so a change in validation has to be
 * repeated here. `subTitle1` and `subTitle2` are halves of one question, as in 'Hai già un
 * prodotto' and 'Zynera?', and `completed.text1` runs on into `text2` likewise.
 */
export const signupTexts = {
  common: { next: 'Avanti', confirm: 'Conferma', goToLogin: 'Vai alla login' },
  step1: {
    quitRegistration: {
      title: 'Abbandona la registrazione',
      text: 'Annullando la registrazione perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di registrazione?',
      button: 'Sì, voglio abbandonare',
    },
    button1: {
      title: 'NUMERO CLIENTE',
      subTitle1: 'Hai già un prodotto',
      subTitle2: 'Zynera?',
      cta: 'Usa il numero cliente',
    },
    button2: {
      title: 'CODICE PRE REGISTRAZIONE',
      subTitle1: 'Hai già ricevuto il codice di',
      subTitle2: 'pre registrazione?',
      cta: 'Usa il codice',
    },
    button3: {
      title: 'CARTA DI CREDITO',
      subTitle1: 'Hai già una carta',
      subTitle2: 'di credito Zynera?',
      cta: 'Usa la carta',
    },
  },
  step2: {
    creditCard: {
      label: 'Numero carta',
      error1: 'Numero carta richiesto',
      error2: 'Sono consentiti solo caratteri numerici',
    },
    expirationDate: {
      label: 'Data scadenza (MM/AAAA)',
      error1: 'Data scadenza richiesta',
      error2: 'Data scadenza non valida',
      error3: 'Inserire una data scadenza futura',
    },
    cvc2: {
      label: 'CVC2',
      error1: 'cvc2 richiesto',
      error2: 'Sono consentiti solo caratteri numerici',
      error3: 'Inserire cvc2 valido',
      drawer: {
        title: 'CVC2',
        text: 'Il CVC2 è il codice di 3 cifre che trovi sul retro della tua carta, accanto allo spazio per la firma.',
        button: 'Ok, capito',
      },
    },
    clientCode: {
      label: 'Codice cliente',
      error1: 'Codice cliente richiesto',
      error2: 'Sono consentiti solo caratteri numerici',
      error3: 'Inserire codice cliente valido',
    },
    preregistrationCode: {
      label: 'Codice pre registrazione',
      error: 'Inserire codice pre registrazione valido',
      tip: 'Dove lo trovo?',
      drawer: {
        title: 'Codice di pre registrazione',
        text: 'Il codice di pre registrazione ti è stato inviato per email dopo la nostra telefonata. Se non la trovi nella posta in arrivo, controlla lo SPAM.',
        button: 'Ok, capito',
      },
    },
    fiscalCode: {
      label: 'Codice fiscale',
      error1: 'Codice fiscale richiesto',
      error2: 'Codice fiscale non valido',
      error3: 'Inserire codice fiscale valido',
    },
  },
  step4: {
    username: {
      label: 'Nome utente',
      error1: 'Specificare un valore',
      error2: 'Sono ammessi solo caratteri speciali @ . _ -',
      error3: 'Inserisci uno username senza spazi o caratteri speciali (sono ammessi solo @ . _ -)',
      error4: 'Non sono ammessi spazi',
      error5: 'Lo username non può iniziare per "-"',
      error6: 'Lo username deve essere lungo almeno 5 caratteri',
      error7: 'Lo username non può essere più lungo di 25 caratteri',
    },
    password: {
      label: 'Crea una password',
      error1: 'Almeno 8 caratteri',
      error2: 'Almeno 1 numero',
      error3: 'Almeno 1 lettera maiuscola',
      error4: 'Massimo 25 caratteri',
      error5: 'Almeno 1 lettera minuscola',
    },
  },
  completed: {
    text1: 'Hai completato la',
    text2: 'registrazione con successo!',
    text3: "Riceverai un'email di conferma.",
    button: 'Concludi',
  },
} satisfies TextTree['signup'];
