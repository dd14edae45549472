import { fromContent } from '../../../Utils/contentText';

export const texts = {
  home: {
    title: fromContent(0, 'Bonifici'),
    back: 'Indietro',
    section: 'I tuoi bonifici',
    all: 'Vedi tutti',
    new: 'Nuovo bonifico',
    choose: fromContent(3, 'Scegli il tipo di bonifico'),
    select: 'Seleziona',
  },
  list: { title: fromContent(1, 'Lista bonifici'), back: 'Bonifici' },
  failed: 'Si è verificato un errore nel caricamento della lista',
  sepa: {
    label: 'SEPA,\nAG. FISCALI',
    title: 'Sepa e agevolazioni fiscali',
    empty: 'Qui troverai i bonifici che fai.',
  },
  extraSepa: {
    label: 'EXTRA SEPA',
    title: 'Extra Sepa',
    empty: "Qui troverai i bonifici che fai fuori dall'Area SEPA.",
  },
  standing: {
    label: 'ORDINI\nPERMANENTI',
    title: 'Ordini permanenti',
    empty: 'Qui troverai i bonifici che si ripetono da soli.',
  },
};
