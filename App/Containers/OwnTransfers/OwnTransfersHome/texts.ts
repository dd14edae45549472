export const texts = {
  home: {
    title: 'Giroconti',
    backButton: 'Indietro',
    button1: 'Giroconto',
    button2: 'Giroconto ricorrente',
    titleSection: 'I tuoi giroconti',
    viewAll: 'Vedi tutti',
  },
  listaGiroconti: { title: 'Lista giroconti', backButton: 'Giroconti' },
  noTwoAccounts: 'Il servizio è disponibile solo per i titolari di due conti Zynera',
  once: { label: 'GIROCONTI', title: 'Giroconti', empty: 'Qui troverai i giroconti che fai tra i tuoi conti.' },
  recurring: {
    label: 'GIROCONTI\nRICORRENTI',
    title: 'Giroconti ricorrenti',
    empty: 'Qui troverai i giroconti che si ripetono da soli.',
  },
};
