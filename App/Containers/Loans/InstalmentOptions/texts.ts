import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Indietro',
  title: fromContent(0, 'Cambia o salta la rata'),
  changes: 'Numero cambi rata effettuati',
  skips: 'Numero salti rata effettuati',
  exercised: 'Opzioni esercitate',
  all: 'Vedi tutti',
  allTitle: fromContent(1, 'Elenco cambi e salti rata'),
  none: 'Non hai ancora cambiato o saltato rate',
  skip: 'Salto rata',
  change: 'Cambio rata',
  pending: 'In valutazione',
  details: {
    inserted: 'Data inserimento',
    amount: 'Dettaglio opzione',
    result: 'Esito opzione',
    decided: 'Data esito',
  },
};
