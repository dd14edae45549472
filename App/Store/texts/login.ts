/*
 * Holds the Italian texts for activating the mobile token at login, replacing a token and pointing
 * to the privacy notice. The object is built once at load, when the website address is copied from
 * `settings` into the privacy sentence, and is checked against the login branch of `TextTree`.
 */
import { settings } from '../../Utils/settings';
import type { TextTree } from './tree';

/**
 * The limit of 3 devices is written out twice, in `screen3` and in the enrollment drawer, so both
 * strings must change together. The `\n` in `text1` and `text2` is a real line break, and `text1`
 * inside a drawer is a different entry from the one beside it.
 */
export const loginTexts = {
  rivedoTokenIntro: {
    title: 'Attiva  il mobile token su questo dispositivo!',
    screen1:
      "Il mobile token permette di generare password usa e getta (OTP)  per confermare in totale sicurezza le operazioni dispositive. Ti ricordiamo che su App, l'OTP viene generato automaticamente ogni volta che inserisci la password. L'attivazione del token è obbligatoria.",
    screen2:
      'Quando ti colleghi in area clienti da web, grazie al mobile token, ti invieremo tramite notifiche push  un OTP da inserire per effettuare in sicurezza tutte le tue operazioni.',
    screen3:
      "Puoi associare il mobile token a 3 dispositivi e sarà attivo sull'ultimo che hai scelto. Attiva il mobile token su questo dispositivo per ricevere le notifiche push.",
    button: 'Attiva il mobile token',
  },
  enrollmentPage: {
    drawer: {
      title: 'Sostituzione token',
      text1: 'Hai raggiunto il numero massimo di 3 dispositivi enrollati. Sostituisci uno dei due token disponibili',
      button: 'Ok, capito',
    },
  },
  rivedoTokenComplete: {
    text1: 'Il Rivedo token\nè stato attivato',
    text2: 'Riceverai le notifiche push\nsu questo dispositivo.',
    text3: 'Scopri di più',
    button: 'Entra',
    button2: 'Continua col servizio',
    drawer: {
      title: 'Gestione notifiche push',
      text1:
        'Per entrare in area clienti e autorizzare le operazione da web, riceverai una notifica sul tuo dispositivo.',
      text2:
        'Quando sei in App, potrai utilizzare semplicemente il fingerprint, Face ID o la password che usi per entrare in area clienti.',
      button: 'Ok, capito',
    },
  },
  privacy: {
    text: `Per avere maggiori informazioni sull'informativa privacy vai su ${settings.publicWebSite}.`,
  },
} satisfies TextTree['login'];
