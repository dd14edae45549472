export const texts = {
  cancel: 'Annulla',
  hint: 'Inquadra il bollettino',
  why: 'per ottenere i dati e risparmiare tempo',
  manual: 'Inserisci i dati manualmente',
  codeline: 'Codeline',
  account: 'C/C postale',
  amount: 'Importo',
  type: 'Tipologia',
  next: 'Avanti',
  unsupported: 'Il tipo di Qr code selezionato non è supportato',
  permission: {
    title: 'Permessi fotocamera',
    text: 'Per poter usare la fotocamera devi abilitare i permessi, se annulli potrai compilare il bollettino manualmente',
    button: 'Vai alle impostazioni',
  },
};
