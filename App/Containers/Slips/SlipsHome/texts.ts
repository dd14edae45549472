export const texts = {
  index: { title: 'Bollettini', back: 'Indietro', kinds: 'Come si differenziano i bollettini?' },
  info: {
    text: 'I bollettini hanno un codice in basso a destra:\n- i premarcati 896 o 674\n- i bianchi 123',
    button: 'Ho capito',
  },
  buttons: { printed: 'Bollettino premarcato', blank: 'Bollettino bianco', mav: 'MAV/RAV' },
  section: 'I tuoi bollettini',
  all: 'Vedi tutti',
  list: { title: 'Lista bollettini', back: 'Bollettini' },
  empty: 'Qui troverai i bollettini, i MAV e i RAV che paghi.',
  unread: {
    Bollettino: 'Qui mancano i bollettini: non siamo riusciti a caricarli.',
    'MAV/RAV': 'Qui mancano i MAV e i RAV: non siamo riusciti a caricarli.',
  },
};
