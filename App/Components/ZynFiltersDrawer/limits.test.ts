import { describeFilters } from './limits';

const day = (date: number) => new Date(2027, 2, date).getTime();

test.each([
  [{}, ''],
  [{ periodicity: '3M' }, 'Ultimi 3 mesi'],
  [{ periodicity: 'custom', startDay: day(1), endDay: day(31) }, 'dal 01/03/2027 al 31/03/2027'],
  [{ periodicity: 'custom', endDay: day(31), typology: 'u' }, 'fino al 31/03/2027 · Solo uscite'],
  [{ minAmount: 0, maxAmount: 5000, unticked: { Stato: ['Rifiutata'] } }, 'da 0,00 € a 50,00 € · senza Rifiutata'],
  [{ unticked: { Stato: ['Rifiutata', 'Eliminata'] } }, 'solo Eseguita'],
  [{ unticked: { Stato: ['Rifiutata', 'Eliminata', 'Eseguita'] } }, 'senza Rifiutata, Eliminata, Eseguita'],
] as const)('%j', (filters, text) => {
  const boxes = [{ title: 'Stato', entries: ['Eseguita', 'Rifiutata', 'Eliminata'] }];
  expect(describeFilters(filters as Parameters<typeof describeFilters>[0], 'accounts', boxes)).toBe(text);
});
