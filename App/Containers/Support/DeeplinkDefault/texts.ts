export const texts = {
  title: 'Link inesistente',
  text: 'La pagina che cerchi non esiste o non è più disponibile.',
  button: 'Vai alla Home',
};
