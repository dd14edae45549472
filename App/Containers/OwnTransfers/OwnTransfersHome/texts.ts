import { fromContent } from '../../../Utils/contentText';

export const texts = {
  home: {
    title: fromContent(0, 'Giroconti'),
    back: 'Indietro',
    once: 'Giroconto',
    recurring: 'Giroconto ricorrente',
    section: 'I tuoi giroconti',
    all: 'Vedi tutti',
  },
  list: { title: fromContent(1, 'Lista giroconti'), back: 'Giroconti' },
  noTwoAccounts: 'Il servizio è disponibile solo per i titolari di due conti Zynera',
  once: { label: 'GIROCONTI', title: 'Giroconti', empty: 'Qui troverai i giroconti che fai tra i tuoi conti.' },
  recurring: {
    label: 'GIROCONTI\nRICORRENTI',
    title: 'Giroconti ricorrenti',
    empty: 'Qui troverai i giroconti che si ripetono da soli.',
  },
};
