export const texts = {
  title: 'Richieste in corso',
  back: 'Profilo',
  products: 'Richieste di prodotti',
  others: 'Modifiche ai tuoi dati',
  nothing: 'Non ci sono richieste in corso da visualizzare',
};
