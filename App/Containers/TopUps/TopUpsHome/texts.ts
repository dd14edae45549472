import { fromContent } from '../../../Utils/contentText';

export const texts = {
  index: {
    title: fromContent(0, 'Ricariche telefoniche'),
    back: 'Indietro',
    button: 'Nuova ricarica telefonica',
    all: 'Vedi tutte',
  },
  list: { title: fromContent(1, 'Lista ricariche telefoniche'), back: 'Ricariche telefoniche' },
  section: 'Le tue ricariche',
  empty: 'Nessuna ricarica disponibile',
};
