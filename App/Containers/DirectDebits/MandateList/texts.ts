import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Addebiti diretti'),
  back: 'Indietro',
  howTo: fromContent(0, 'Come funziona?', 'subtitle'),
  howToModal: {
    text: fromContent(
      0,
      'Gestisci i tuoi addebiti diretti sul conto corrente, puoi anche bloccarli temporaneamente in base alle tue esigenze',
      'text',
    ),
    button: 'Ok, ho capito!',
  },
  all: 'Tutti gli addebiti',
  next: 'Nuovo addebito diretto',
  empty: 'Qui troverai gli addebiti diretti sul tuo conto e le richieste che hai fatto.',
  disservice: 'Si è verificato un disservizio tecnico, si prega di riprovare più tardi.',
};
