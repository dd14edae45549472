import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Indietro',
  title: fromContent(0, 'Gestione limiti'),
  howTo: fromContent(0, 'Come funziona?', 'subtitle'),
  howToText: fromContent(0, 'Imposta i limiti di prelievo e di pagamento della tua carta di debito', 'text'),
  edit: 'Modifica',
  dailyLimit: 'Limite giornaliero',
  monthlyLimit: 'Limite mensile',
  failed: 'Non siamo riusciti a leggere i limiti della carta.',
  atm: { title: 'Prelievo ATM', raise: 'Grevo Prelievo' },
  pos: { title: 'Pagamento (POS, web)', raise: 'Grevo Pagamento' },
};
