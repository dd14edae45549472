export const texts = {
  title: 'Scegli il formato',
  confirm: 'Scarica',
  formats: { xlsx: 'Excel', pdf: 'PDF' },
};
