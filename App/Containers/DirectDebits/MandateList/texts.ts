export const texts = {
  title: 'Addebiti diretti',
  back: 'Indietro',
  howTo: 'Come funziona?',
  howToModal: {
    title: 'Addebiti diretti',
    text: 'Gestisci i tuoi addebiti diretti sul conto corrente, puoi anche bloccarli temporaneamente in base alle tue esigenze',
    button: 'Ok, ho capito!',
  },
  next: 'Nuovo addebito diretto',
  empty: 'Qui troverai gli addebiti diretti sul tuo conto e le richieste che hai fatto.',
  disservice: 'Si è verificato un disservizio tecnico, si prega di riprovare più tardi.',
};
