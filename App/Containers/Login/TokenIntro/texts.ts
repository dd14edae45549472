export const texts = {
  title: 'Attiva il mobile token su questo dispositivo!',
  screen1:
    "Il mobile token permette di generare password usa e getta (OTP) per confermare in totale sicurezza le operazioni dispositive. Ti ricordiamo che su App, l'OTP viene generato automaticamente ogni volta che inserisci la password. L'attivazione del token è obbligatoria.",
  screen2:
    'Quando ti colleghi in area clienti da web, grazie al mobile token, ti invieremo tramite notifiche push un OTP da inserire per effettuare in sicurezza tutte le tue operazioni.',
  screen3:
    "Puoi associare il mobile token a 3 dispositivi e sarà attivo sull'ultimo che hai scelto. Attiva il mobile token su questo dispositivo per ricevere le notifiche push.",
  button: 'Attiva il mobile token',
  notNow: 'Non adesso',
  leave: 'Esci',
};
