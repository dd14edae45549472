export const texts = {
  transactions: 'I tuoi movimenti',
  showAll: 'Vedi tutti',
  showAllButton: 'Tutti i movimenti',
  noMovements: 'Nessun movimento disponibile',
  lostMovements: 'Non è stato possibile caricare i movimenti.',
  someLost: 'Non è stato possibile caricare tutti i movimenti.',
  notCounted: 'NON CONTABILIZZATO',
  earlyRepayment: 'Estinzione anticipata',
};
