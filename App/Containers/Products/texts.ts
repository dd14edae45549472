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

/** Customers of the partner bank know the cash advance by a name of its own. */
export const renameForAgreement149 = (agreement: string, text: string): string =>
  agreement === '149' ? text.replaceAll(/anticipo contanti/gi, 'Cassoro') : text;
