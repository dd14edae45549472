export const texts = {
  index: { title: 'Ricariche telefoniche', back: 'Indietro', button: 'Nuova ricarica telefonica', all: 'Vedi tutte' },
  list: { title: 'Lista ricariche telefoniche', back: 'Ricariche telefoniche' },
  section: 'Le tue ricariche',
  empty: 'Nessuna ricarica disponibile',
};
