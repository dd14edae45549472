import { isPaymentBlocked, reasonAgainst, reasonWords } from './reasons';

const why = 'non hai disponibilità sufficiente sulla tua linea di credito';
const balance =
  "L'operazione non è andata a buon fine perché il tuo saldo non copre l'importo inserito e non la puoi rateizzare, ";
const fees =
  "L'operazione non è andata a buon fine perché il saldo del tuo conto non copre l'importo delle commissioni del pagamento, che non sono rateizzabili";
const otherDay =
  'Il pagamento rateale non è disponibile perché hai scelto una data di esecuzione diversa da quella impostata';
const generic = 'Il pagamento rateale non è disponibile per questa operazione';

test.each<[reason: string | null | undefined, flag: boolean, isBlocked: boolean, text: string | undefined]>([
  ['', true, false, undefined],
  [null, true, false, undefined],
  [undefined, true, false, generic],
  ['97', true, true, fees],
  ['99', true, false, 'Il saldo disponibile non è sufficiente per il pagamento immediato'],
  ['99', false, false, generic],
  ['A02', false, false, `Il pagamento rateale non è disponibile perché ${why}`],
  ['99A02', false, true, `${balance}perché ${why}`],
  ['97A02', false, true, `${fees} perché ${why}`],
  ['99W05', false, true, `${balance}La data di esecuzione non è maggiore della data odierna meno trenta giorni`],
  [
    '99W04',
    false,
    true,
    "L'operazione non è andata a buon fine perché non hai fondi sufficienti sul conto e non è possibile utilizzare il Tolvena perché l'IBAN inserito è intestato a Zynera Zuziv",
  ],
  ['99W02', false, false, otherDay],
  ['99W02', true, true, `${balance}${generic}`],
  ['P03', false, false, generic],
])('the reason %s with the flag %s', (installableReason, installableFlag, isBlocked, text) => {
  const answer = { installableReason, installableFlag };
  expect([isPaymentBlocked(answer), reasonAgainst(answer)]).toEqual([isBlocked, text]);
});

test('each kind of payment has its own texts', () => {
  const small = 'Il pagamento rateale non è disponibile perché l’importo è inferiore a 100,00 €';
  const answer = { installableFlag: false, installableReason: 'S01' };
  expect(reasonAgainst(answer, reasonWords.transfer)).toBe(
    `L'intero importo del tuo pagamento sarà prelevato dal tuo conto corrente.\n\n${small}`,
  );
  expect(reasonAgainst(answer, reasonWords.slip)).toBe(`${small}.`);
  expect(reasonAgainst({ ...answer, installableReason: 'S04', section: 'mav-rav' }, reasonWords.slip)).toBe(
    "Il pagamento rateale non è disponibile perché l'identificativo inserito è intestato a Zynera Zuziv.",
  );
  expect(reasonAgainst({ installableFlag: true }, reasonWords.slip)).toBeUndefined();
});
