export const texts = {
  username: {
    label: 'Nome utente',
    missing: 'Specificare un valore',
    hint: 'Inserisci uno username senza spazi o caratteri speciali (sono ammessi solo @ . _ -)',
    wrongCharacter: 'Sono ammessi solo caratteri speciali @ . _ -',
    blank: 'Non sono ammessi spazi',
    hyphenFirst: 'Lo username non può iniziare per "-"',
    tooShort: 'Lo username deve essere lungo almeno 5 caratteri',
    tooLong: 'Lo username non può essere più lungo di 25 caratteri',
  },
  password: {
    create: 'Crea una password',
    change: 'Nuova password',
    repeat: 'Conferma nuova password',
    minLength: 'Almeno 8 caratteri',
    maxLength: 'Massimo 25 caratteri',
    digit: 'Almeno 1 numero',
    capital: 'Almeno 1 lettera maiuscola',
    small: 'Almeno 1 lettera minuscola',
  },
  phoneNumber: {
    label: 'Cellulare',
    missing: 'Cellulare richiesto',
    hint: 'Inserire numero di cellulare corretto',
    wrong: 'Cellulare non valido',
  },
  fiscalCode: {
    label: 'Codice fiscale',
    missing: 'Codice fiscale richiesto',
    hint: 'Inserire codice fiscale valido',
    wrong: 'Codice fiscale non valido',
  },
  otp: {
    label: 'Codice di conferma',
    missing: 'Deve essere inserito il codice di verifica',
    notDigits: 'Il codice di verifica deve essere composto di soli numeri',
    notSix: 'Il codice di verifica deve essere di 6 numeri',
    notEight: 'Il codice di verifica deve essere di 8 numeri',
    // Ends with a space because the link to resend the SMS follows on the same line.
    notReceived: "Non hai ricevuto l'SMS? ",
    resend: "Manda di nuovo l'SMS",
  },
};
