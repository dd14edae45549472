import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Indietro',
  title: fromContent(0, 'Estratto conto e documenti'),
  tolvena: 'Tolvena',
  none: 'Nessun documento presente',
  unavailable: 'Documento non disponibile',
  lostList: 'Non è stato possibile scaricare la lista dei documenti',
};
