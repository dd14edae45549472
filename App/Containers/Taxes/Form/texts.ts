/** What both forms say. */
export const texts = {
  step1: {
    title: 'Scegli il prodotto',
    backTitle: 'F23 e F24',
    titleSection: 'Conti correnti',
    next: 'Avanti',
    cardTitle: 'Conto corrente',
  },
  step2: { title: 'Scegli il contribuente', backTitle: 'Scegli il prodotto' },
  newPayer: { title: 'Nuovo contribuente', backTitle: 'Scegli il contribuente', next: 'Avanti' },
  total: { label: 'Importo complessivo', day: 'Data di esecuzione' },
};
