import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { instalmentOf, paymentsOf } from '../../../../Sandbox/loans';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { store } from '../../../Store';

const bank = startBank();

async function type(amount: string) {
  fireEvent.press(await screen.findByRole('radio', { name: /personalizzata/ }));
  const field = await screen.findByLabelText('Importo rata (€)');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, amount);
  fireEvent(field, 'blur');
}

async function openCard() {
  const { lines } = await logIn(bank, 'luisa.ferrari');
  await renderScreen('CreditCardRateModify', { numeroPratica: lines[0]!.dossierNumber });
  return lines[0]!;
}

test('the instalment of a card changes after the customer has seen what it comes to', async () => {
  const card = await openCard();
  await type('50');
  expect(screen.getByRole('button', { name: 'Conferma' })).toBeDisabled();
  await type('50,01');
  await press('Conferma');
  expect(await screen.findByText(/3 rate da 50,01 €/)).toBeOnTheScreen();
  expect(card.monthly).toBe(6_000);
  await press('Conferma');
  expect(await screen.findByText(/Hai inserito la/)).toBeOnTheScreen();
  expect(card.monthly).toBe(5_001);
});

test('what was worked out for one instalment is never shown for another', async () => {
  const card = await openCard();
  fireEvent.press(await screen.findByRole('radio', { name: /minima/ }));
  await press('Conferma');
  await screen.findByText('Nuova rata');
  await press("Modifica l'importo della tua rata");
  fireEvent.press(await screen.findByRole('radio', { name: /massima/ }));
  bank.faults = [{ kind: 'error', path: 'CalcolaClaim' }];
  await press('Conferma');
  await waitFor(() => expect(store.getState().feedback.open).toBe(true));
  expect(screen.queryByText('Nuova rata')).toBeNull();
  expect(card.monthly).toBe(6_000);
});

test('an instalment that nothing comes of keeps the customer where they choose', async () => {
  await openCard();
  fireEvent.press(await screen.findByRole('radio', { name: /minima/ }));
  const body = JSON.stringify({ objReturn: [{ maxDurata: 0 }], returnCodeList: ['0'], returnDescList: [] });
  jest.spyOn(bank, 'handle').mockResolvedValueOnce({ status: 200, headers: {}, body });
  await press('Conferma');
  await waitFor(() => expect(store.getState().feedback.open).toBe(true));
  expect(screen.getByRole('radio', { name: /minima/ })).toBeOnTheScreen();
});

test('a change that may have been made is not asked for again unless the customer has looked', async () => {
  const card = await openCard();
  fireEvent.press(await screen.findByRole('radio', { name: /minima/ }));
  await press('Conferma');
  await screen.findByText('Nuova rata');
  bank.counts = {};
  bank.faults = [{ kind: 'lost', path: 'VariazioneRata', times: 1, acts: true }];
  await press('Conferma');
  // The bank tells of the new instalment as the current one.
  await waitFor(() => expect(screen.getAllByText('50,00 €')).toHaveLength(2));
  expect(card.monthly).toBe(5_000);
  await press('Conferma');
  expect(await screen.findByText('Hai controllato?')).toBeOnTheScreen();
  const changes = Object.entries(bank.counts).filter(([path]) => path.includes('VariazioneRata'));
  expect(changes.map(([, times]) => times)).toEqual([1]);
});

test('a card that owes nothing is changed at once', async () => {
  bank.find('luisa.ferrari')!.lines[0]!.uses = [];
  const card = await openCard();
  fireEvent.press(await screen.findByRole('radio', { name: /massima/ }));
  await press('Conferma');
  expect(await screen.findByText(/Hai inserito la/)).toBeOnTheScreen();
  expect(card.monthly).toBe(12_345);
});

test('the instalment of a flexible loan changes, and then not again for a month', async () => {
  const { loans } = await logIn(bank, 'luisa.ferrari');
  const loan = loans[0]!;
  const paid = paymentsOf(loan, bank.now());
  const open = () => renderScreen('LoanRateModify', { numeroPratica: loan.dossierNumber });
  await open();
  await press('Avanti');
  fireEvent.press(await screen.findByRole('radio', { name: /minima/ }));
  await press('Avanti');
  expect(await screen.findByText('Nuovo piano di rimborso:')).toBeOnTheScreen();
  await press('Conferma');
  expect(await screen.findByText(/Hai richiesto di cambiare/)).toBeOnTheScreen();
  expect(instalmentOf(loan)).toBeLessThan(paid[0]!.cents);
  expect(paymentsOf(loan, bank.now())).toEqual(paid);
  screen.unmount();
  await open();
  expect(await screen.findByText(/Non è trascorso il tempo minimo/)).toBeOnTheScreen();
});

test('a server error says nothing about the contract, and the loan can be read again', async () => {
  const { loans } = await logIn(bank, 'luisa.ferrari');
  bank.faults = [{ kind: 'error', path: '/RecuperaPraticaEvastaServlet', status: 503, times: 1 }];
  await renderScreen('LoanRateModify', { numeroPratica: loans[0]!.dossierNumber });
  await press('Riprova');
  expect(await screen.findByRole('button', { name: 'Avanti' })).toBeOnTheScreen();
});

test('a loan whose instalment is fixed says so', async () => {
  const { loans } = await logIn(bank, 'sara.galli');
  await renderScreen('LoanRateModify', { numeroPratica: loans.find(({ flexible }) => !flexible)!.dossierNumber });
  expect(await screen.findByText('La rata di questo prestito non può essere cambiata.')).toBeOnTheScreen();
});
