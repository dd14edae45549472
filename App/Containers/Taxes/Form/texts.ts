import { fromContent } from '../../../Utils/contentText';
import { texts as payer } from '../Payer/texts';

export const texts = {
  next: 'Avanti',
  suspend: 'Sospendi',
  account: {
    title: fromContent(0, 'Scegli il prodotto'),
    back: 'F23 e F24',
    heading: 'Conti correnti',
    card: 'Conto corrente',
  },
  payer: {
    list: { title: fromContent(1, 'Scegli il contribuente') },
    new: { title: fromContent(3, 'Nuovo contribuente'), back: fromContent(1, 'Scegli il contribuente') },
  },
  book: { ...payer.book, deleted: fromContent(13, payer.book.deleted) },
  unfinished: 'Completa o correggi questi dati per continuare',
  total: { label: 'Importo complessivo', day: 'Data di esecuzione' },
  suspension: {
    title: fromContent(10, 'Sospendi il pagamento'),
    text: fromContent(
      10,
      'Conferma la sospensione del pagamento. Potrai riprenderlo in ogni momento dalla lista dei pagamenti',
      'subtitle',
    ),
    button: 'Conferma sospensione',
    failed: 'Non siamo riusciti a sospendere il pagamento. Riprova tra poco.',
  },
};
