export const texts = {
  quit: {
    title: 'Abbandona il recupero dati',
    text: 'Annullando il recupero dati perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di recupero dati?',
    button: 'Sì, voglio abbandonare',
  },
};
