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

/** For customers of the partner bank (agreement 149), the cash advance has another name. */
export const renameForAgreement149 = (agreement: string, text: string): string =>
  agreement === '149' ? text.replaceAll(/anticipo contanti/gi, 'Cassoro') : text;
