import type { Movement } from '../MovementItem';
import { accountRows, creditRows, promotionRows } from './detailRows';

const textsOf = (rows: { title: string; value?: string | null }[]) =>
  rows.map(({ title, value }) => `${title}: ${value ?? ''}`);

const transfer: Movement = {
  descrizione: 'BONIFICO DA CORVENA',
  importoFin: -123_450,
  currencyDate: '20240307',
  dataTransazione: { time: new Date(2024, 2, 8).getTime() },
};

test('a transfer shows its sender and reason when the details are loaded', () => {
  const first = ['Descrizione movimento: BONIFICO DA CORVENA', 'Importo: 1.234,50 €'];
  expect(textsOf(accountRows(transfer))).toEqual(first);
  expect(textsOf(accountRows(transfer, null))).toEqual([...first, 'Data valuta: 07/03/2024']);
  expect(textsOf(accountRows({ ...transfer, currencyDate: null }, null)).at(-1)).toBe('Data valuta: 08/03/2024');
  const detail = { reason: 'Affitto', executionDate: '2024-03-06', sender: 'Corvena', recipient: '' };
  expect(textsOf(accountRows(transfer, detail))).toEqual([
    ...first,
    'Causale: Affitto',
    'Data valuta: 06/03/2024',
    'Ordinante: Corvena',
  ]);
});

test('a purchase abroad shows the foreign amount, and a refund the refunded amount', () => {
  const purchase = { insegna: 'HARBOUR BOOKS', importoFin: 3_410, importoFinValuta: 2_890, valuta: 'GBP' };
  expect(textsOf(creditRows(purchase))).toEqual([
    'Descrizione: HARBOUR BOOKS',
    'Importo: 34,10 €',
    'Importo in valuta: 28,90 £',
  ]);
  expect(textsOf(creditRows({ importoFin: 0, importoAnnulla: 2_500 }))).toEqual(['Importo: 25,00 €']);
});

test('only promotional purchases show a repayment plan, with the fee in euros', () => {
  const plan = {
    descrizioneUtilizzo: 'Promozionale',
    tipoRimborso: 8,
    durata: 10,
    importoMensPromo: 4_990,
    data1Scadenza: '2024-03-01',
    tan: 1_250,
    importoCommissione: 400,
  };
  expect(promotionRows({ ...plan, descrizioneUtilizzo: 'Rateale' })).toEqual([]);
  expect(textsOf(promotionRows(plan))).toEqual([
    'Rate: 10 rate da 49,90 € a partire da 01/03/2024',
    'TAN: 12,50%',
    'Costo totale promozionale: ',
    'Importo totale dovuto: ',
    'Commissione: 4,00 €',
  ]);
  expect(promotionRows({ ...plan, tipoRimborso: '9' })[0]?.value).toBe('');
});
