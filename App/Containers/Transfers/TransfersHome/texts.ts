export const texts = {
  home: {
    title: 'Bonifici',
    backButton: 'Indietro',
    titleSection: 'I tuoi bonifici',
    viewAll: 'Vedi tutti',
    new: 'Nuovo bonifico',
    selectBonifico: 'Scegli il tipo di bonifico',
    select: 'Seleziona',
  },
  listaBonifici: { title: 'Lista bonifici', backButton: 'Bonifici' },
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
