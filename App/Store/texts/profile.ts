/*
 * Holds the Italian texts for three parts of the profile area: messages, pending requests and the
 * password change. The object is checked against a `Partial` of the profile branch, so whole parts
 * may be left out.
 */
import type { TextTree } from './tree';

/**
 * `Partial` loosens just the first level: `changePassword` could be absent, but once present it
 * needs its complete set of keys. The exported type has the three parts written here and no
 * others, so reading `profileTexts.jobInfo` is a type error.
 */
export const profileTexts = {
  messageBox: { title: 'I tuoi messaggi' },
  pendingRequests: {
    title: 'Richieste in corso',
    back: 'Profilo',
    card1: 'Richieste di prodotti',
    card2: 'Modifiche ai tuoi dati',
    text: 'Non ci sono richieste in corso da visualizzare',
  },
  changePassword: {
    step1: {
      title: 'Modifica password',
      back: 'Profilo',
      next: 'Avanti',
      label: 'Vecchia password',
      error: 'Specificare un valore',
    },
    step2: {
      title: 'Nuova password',
      back: 'Modifica password',
      next: 'Avanti',
      label1: 'Nuova password',
      label2: 'Conferma nuova password',
      error1: 'Almeno 8 caratteri',
      error2: 'Almeno 1 numero',
      error3: 'Almeno 1 lettera maiuscola',
      error4: 'Almeno 1 lettera minuscola',
    },
    step3: {
      title: 'Inserisci il codice ricevuto',
      back: 'Modifica password',
      next: 'Avanti',
      text: 'Ti abbiamo inviato un SMS con il codice di conferma.',
      text2: "Non hai ricevuto l'SMS? ",
      link: "Manda di nuovo l'SMS",
    },
    confirmation: { text: 'Hai modificato la tua password!', button: 'Torna al profilo' },
    cancelDrawer: {
      title: 'Abbandona la modifica password?',
      text: 'Annullando la modifica password perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica password?',
      button: 'Sì, voglio abbandonare',
    },
  },
} satisfies Partial<TextTree['profile']>;
