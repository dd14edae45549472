export const texts = {
  transactions: 'I tuoi movimenti',
  showAll: 'Vedi tutti',
  showAllButton: 'Tutti i movimenti',
  notCounted: 'NON CONTABILIZZATO',
  earlyRepayment: 'Estinzione anticipata',
};
