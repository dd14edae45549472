export const texts = {
  estimate: {
    title: 'Di cosa si tratta?',
    description:
      'Per ogni acquisto stimiamo i chili di CO₂ in base alla categoria del negozio e a quanto hai speso. È una stima: ti aiuta a capire dove puoi migliorare.',
    button: 'Ok, capito',
  },
};
