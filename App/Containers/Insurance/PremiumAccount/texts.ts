import { fromContent } from '../../../Utils/contentText';

export const texts = {
  account: {
    title: fromContent(0, 'Scegli il conto da collegare'),
    back: 'Indietro',
    next: 'Avanti',
    howTo: {
      link: fromContent(0, 'Come funziona?', 'subtitle'),
      text: fromContent(
        0,
        "Indica l'IBAN del nuovo conto corrente dove vuoi addebitare il premio mensile della polizza.",
        'text',
      ),
      button: 'Ok, ho capito!',
    },
    current: 'Attuale IBAN conto corrente collegato',
    choose: 'Scegli il Conto Corrente da collegare',
    other: { title: 'Altro Conto Corrente', text: "Dovrai inserire l'IBAN del Conto Corrente" },
    otherLink: 'Voglio utilizzare un altro Conto',
    iban: 'Nuovo IBAN da collegare',
  },
  recap: {
    title: fromContent(1, 'Riepilogo'),
    next: 'Conferma con OTP',
    chosen: 'Nuovo IBAN conto corrente da collegare',
  },
  confirmation: {
    done: fromContent(2, "Hai modificato l'IBAN collegato alla tua polizza!"),
    unknown: "Non sappiamo se la modifica è andata a buon fine. Controlla l'IBAN della polizza prima di riprovare.",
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
