export const texts = {
  back: 'Indietro',
  bigTitle: 'Gestione limiti',
  howTo: 'Come funziona?',
  howToText: 'Imposta i limiti di prelievo e di pagamento della tua carta di debito',
  edit: 'Modifica',
  dailyLimit: 'Limite giornaliero',
  monthlyLimit: 'Limite mensile',
  failed: 'Non siamo riusciti a leggere i limiti della carta.',
  atm: { title: 'Prelievo ATM', raise: 'Grevo Prelievo' },
  pos: { title: 'Pagamento (POS, web)', raise: 'Grevo Pagamento' },
};
