export const texts = {
  title: 'Prestiti',
  trivexTitle: 'Trivex',
  statements: 'Estratto conto e documenti',
  offer: {
    title: 'Richiedi un Prestito Personale Zynera',
    html: '<p>Realizza i tuoi progetti con un finanziamento 100% online:</p><ul><li>Facile da chiedere, veloce da ottenere</li><li>Cambi rata quando vuoi e puoi saltarne una ogni anno</li></ul>',
  },
};
