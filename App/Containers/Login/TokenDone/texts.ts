export const texts = {
  title: 'Il Rivedo token\nè stato attivato',
  text: 'Riceverai le notifiche push\nsu questo dispositivo.',
  more: 'Scopri di più',
  enter: 'Entra',
  goOn: 'Continua col servizio',
  drawer: {
    title: 'Gestione notifiche push',
    onWeb:
      'Per entrare in area clienti e autorizzare le operazioni da web, riceverai una notifica sul tuo dispositivo.',
    inApp:
      'Quando sei in App, potrai utilizzare semplicemente il fingerprint, Face ID o la password che usi per entrare in area clienti.',
    button: 'Ok, capito',
  },
};
