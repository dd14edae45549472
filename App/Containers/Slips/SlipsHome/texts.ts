import { fromContent } from '../../../Utils/contentText';

export const texts = {
  index: {
    title: fromContent(0, 'Bollettini'),
    back: 'Indietro',
    kinds: fromContent(0, 'Come si differenziano i bollettini?', 'subtitle'),
  },
  info: {
    text: fromContent(
      0,
      'I bollettini hanno un codice in basso a destra:\n- i premarcati 896 o 674\n- i bianchi 123',
      'text',
    ),
    button: 'Ho capito',
  },
  buttons: { printed: 'Bollettino premarcato', blank: 'Bollettino bianco', mav: 'MAV/RAV' },
  section: 'I tuoi bollettini',
  all: 'Vedi tutti',
  list: { title: fromContent(1, 'Lista bollettini'), back: 'Bollettini' },
  empty: 'Qui troverai i bollettini, i MAV e i RAV che paghi.',
  unread: {
    Bollettino: 'Qui mancano i bollettini: non siamo riusciti a caricarli.',
    'MAV/RAV': 'Qui mancano i MAV e i RAV: non siamo riusciti a caricarli.',
  },
};
