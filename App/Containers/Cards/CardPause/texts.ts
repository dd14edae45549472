export const texts = {
  pause: {
    creditTitle: 'Metti in pausa la tua carta di credito',
    debitTitle: 'Metti in pausa la tua carta di debito',
    text: 'Blocca temporaneamente la tua carta per gli acquisti e i prelievi. Potrai riattivarla in ogni momento.',
    success: 'La carta è stata bloccata temporaneamente!',
  },
  resume: {
    creditTitle: 'Abilita la tua carta di credito',
    debitTitle: 'Abilita la tua carta di debito',
    text: 'Abilita la carta per gli acquisti e prelievi. Potrai metterla in pausa in ogni momento.',
    success: 'La carta è stata abilitata!',
  },
  confirm: 'Conferma',
};
