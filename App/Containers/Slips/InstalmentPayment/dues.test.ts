import { duesOf, expiryOf, lateAmountOf, payingPageOf } from './dues';

const dossier = { idPratica: '12', importoMensilitaReale: 2_500, importoTotaleDovuto: 2_500 };
const card = { ...dossier, datiCarta: { dataScadenza: { year: 125, month: 11, date: 31 } } };

test('lists loans that owe at least an instalment and all cards, but none without a dossier', () => {
  const products = [{ dossierNumber: '12' }, { dossierNumber: '13' }];
  const paidUp = { ...dossier, importoTotaleDovuto: 2_499 };
  expect(duesOf('loan', products, [dossier])).toHaveLength(1);
  expect(duesOf('loan', products, [paidUp])).toEqual([]);
  expect(duesOf('card', products, [paidUp])).toHaveLength(1);
});

test('the address of the payment page contains the dossier, the card’s expiry and the amount', () => {
  expect(payingPageOf({ kind: 'card', dossier: card })).toMatch(/rate-payment\/12\/1225\?rata=2500$/);
  expect(payingPageOf({ kind: 'card', dossier: card }, 9_000)).toMatch(/rate-payment\/12\/1225\?rata=9000$/);
  expect(payingPageOf({ kind: 'loan', dossier })).toMatch(/rate-payment\/12\?rata=2500$/);
  expect(expiryOf(dossier)).toBeUndefined();
});

test('shows an overdue amount, which the bank sends as a negative number', () => {
  expect(lateAmountOf({ ...dossier, praticaConPagamentiInRitardo: true, importoSaldoRecupero: -7_000 })).toBe(
    '70,00 €',
  );
  expect(lateAmountOf({ ...dossier, importoSaldoRecupero: -7_000 })).toBe('0,00 €');
});
