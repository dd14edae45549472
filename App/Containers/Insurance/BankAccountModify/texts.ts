export const texts = {
  step1: {
    title: 'Scegli il conto da collegare',
    back: 'Indietro',
    next: 'Avanti',
    howTo: 'Come funziona?',
    howToModal: {
      text: "Indica l'IBAN del nuovo conto corrente dove vuoi addebitare il premio mensile della polizza.",
      button: 'Ok, ho capito!',
    },
    section: 'Attuale IBAN conto corrente collegato',
    choose: 'Scegli il Conto Corrente da collegare',
    other: { title: 'Altro Conto Corrente', text: "Dovrai inserire l'IBAN  del Conto Corrente" },
    otherLink: 'Voglio utilizzare un altro Conto',
    iban: 'Nuovo IBAN da collegare',
  },
  step2: {
    title: 'Ripeilogo',
    next2: 'Conferma con OTP',
    section2: 'Nuovo IBAN conto corrente da collegare',
  },
  confirmation: {
    text: "Hai modificato l'IBAN collegato alla tua polizza!",
    text2: "La tua richiesta è stata presa in carico. Riceverai una mail quando l'operazione andrà a buon fine.",
    button: 'Ok, torna a Servizi e impostazioni',
  },
  cancelDrawer: {
    title: 'Abbandona la modifica del conto',
    text: 'Annullando la modifica del conto perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica del conto?',
  },
  noPolicy: 'Non hai una polizza di cui cambiare il conto.',
  problems: {
    wrongIban: "L'iban inserito non è valido",
    update: "Avviso importante!\nPer poter continuare a utilizzare i nostri servizi, devi aggiornare l'App Zynera.",
    outOfService: 'Il servizio è momentaneamente fuori uso, riprova più tardi.',
    timeout: 'Timeout API, riprova tra poco.',
    generic: 'Si è verificato un errore nel servizio',
    wrongPassword: 'Password errata!',
    wrongCode: 'OTP errato!',
  },
};
