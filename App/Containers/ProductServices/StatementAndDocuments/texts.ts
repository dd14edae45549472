export const texts = {
  backTitle: 'Indietro',
  bigTitle: 'Estratto conto e documenti',
  /** Above the documents of the line that pays in instalments for an account. */
  tolvena: 'Tolvena',
  none: 'Nessun documento presente',
  lostList: 'Non è stato possibile scaricare la lista dei documenti',
};
