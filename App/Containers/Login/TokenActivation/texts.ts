export const texts = {
  replacement: {
    title: 'Sostituzione token',
    text: 'Hai raggiunto il numero massimo di 3 dispositivi enrollati. Sostituisci uno dei due token disponibili',
    button: 'Ok, capito',
  },
};
