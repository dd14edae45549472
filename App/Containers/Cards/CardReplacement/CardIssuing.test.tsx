import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { operationsOf } from '../../../../Sandbox/operations';
import type { CreditLine } from '../../../../Sandbox/products';
import { lastCode, logIn, startBank } from '../../../../Tests/bank';
import { confirmWithPassword, press, renderScreen } from '../../../../Tests/render';
import { store } from '../../../Store';

const bank = startBank();

async function choose(name: RegExp) {
  fireEvent.press(await screen.findByRole('radio', { name }));
  await press('Avanti');
}

/** Fills in the request up to the summary, and chooses another branch than the suggested one. */
async function orderToBranch() {
  const { debitCards } = await logIn(bank, 'giorgio.rota');
  await renderScreen('DebitCardIssuing', { numeroPratica: debitCards[0]!.dossierNumber });
  await choose(/Furto/);
  fireEvent.press(await screen.findByRole('radio', { name: /In agenzia/ }));
  expect(await screen.findByText('Filiale di MILANO VIALE DELLE ROBINIE 7')).toBeOnTheScreen();
  await press('Cambia filiale');
  const field = await screen.findByLabelText('Regione');
  fireEvent.changeText(field, 'bardia');
  expect(screen.queryByText('LOMBARDIA')).toBeNull();
  fireEvent.changeText(field, 'lom');
  fireEvent.press(await screen.findByText('LOMBARDIA'));
  expect(await screen.findByText('LOMBARDIA (3)')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('radio', { name: /COMO/ }));
  await press('Indietro');
  await press('Avanti');
  await screen.findByRole('button', { name: 'Conferma con PASSWORD' });
  expect(screen.getByText(`**** ${debitCards[0]!.number.slice(-4)}`)).toBeOnTheScreen();
  expect(screen.getByText(/VIA DELLE MIMOSE 2,22100, COMO/)).toBeOnTheScreen();
  return debitCards[0]!;
}

test('a double tap orders one card, and a second order is refused while the card is on its way', async () => {
  const card = await orderToBranch();
  await confirmWithPassword('Segreta1');
  expect(await screen.findByText('Hai richiesto la riemissione della carta!')).toBeOnTheScreen();
  expect(screen.getByText(/^Riceverai la tua carta presso un'agenzia Zynera\./)).toBeOnTheScreen();
  expect(card.arrives).toBeGreaterThan(bank.now());
  expect(operationsOf(bank).map(({ attempts }) => attempts)).toEqual([1]);
  screen.unmount();

  await orderToBranch();
  await confirmWithPassword('Segreta1');
  const already = "L'operazione non è andata a buon fine perché esiste già una richiesta di riemissione in corso";
  expect(await screen.findByText(already)).toBeOnTheScreen();
});

test('if the regions fail to load, the customer can retry', async () => {
  const { debitCards } = await logIn(bank, 'irene.colombo');
  await renderScreen('DebitCardIssuing', { numeroPratica: debitCards[0]!.dossierNumber });
  await choose(/Furto/);
  fireEvent.press(await screen.findByRole('radio', { name: /In agenzia/ }));
  bank.faults = [{ kind: 'error', path: '/regions', times: 1 }];
  await press('Cambia filiale');
  fireEvent.changeText(await screen.findByLabelText('Regione'), 'lom');
  await press('Riprova');
  expect(await screen.findByText('LOMBARDIA')).toBeOnTheScreen();
});

async function orderCreditCard(lines: CreditLine[]) {
  await renderScreen('CreditCardIssuing', { numeroPratica: lines[0]!.dossierNumber });
  await press('Richiedi riemissione carta');
  await choose(/Altro motivo/);
  expect(await screen.findByText(`**** ${lines[0]!.cards[0]!.number.slice(-4)}`)).toBeOnTheScreen();
  await press('Conferma con OTP');
  await confirmWithCode();
}

async function confirmWithCode() {
  fireEvent.changeText(await screen.findByLabelText('Codice di conferma'), lastCode(bank));
  await press('Conferma con OTP');
}

test('after a lost answer, the bank’s refusal of a second request isn’t told as a failure', async () => {
  const { lines } = await logIn(bank, 'marco.villa');
  bank.faults = [{ kind: 'lost', path: 'ConfermaRiemissioneCarta', times: 1, acts: true }];
  await orderCreditCard(lines);
  await screen.findByText(/^Non sappiamo se l'operazione/);
  await press('Conferma con OTP');
  await press('Ho controllato, continua');
  await confirmWithCode();
  const isUnknown = {
    type: 'warning',
    mainMessage: expect.stringMatching(/^Non sappiamo se l'operazione/),
    messages: 2,
  };
  await waitFor(() => expect(store.getState().feedback).toMatchObject(isUnknown));
  expect(lines[0]!.cards[0]!.arrives).toBeGreaterThan(bank.now());
});

test('a credit card is ordered with a code, also for a holder with spaces and symbols in the name', async () => {
  Object.assign(bank.find('marco.villa')!.person, { surname: 'De Luca & Figli' });
  const { lines } = await logIn(bank, 'marco.villa');
  await orderCreditCard(lines);
  expect(await screen.findByText('Hai richiesto la riemissione della carta!')).toBeOnTheScreen();
  bank.setNow(bank.now() + 8 * 86_400_000);
  bank.catchUp();
  expect(lines[0]!.cards.map(({ blocked }) => blocked)).toEqual(['W', undefined]);
});
