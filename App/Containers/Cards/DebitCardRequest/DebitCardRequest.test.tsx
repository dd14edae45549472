import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';

const bank = startBank();

async function ask() {
  const { accounts, debitCards } = await logIn(bank, 'irene.colombo');
  const account = accounts[1]!;
  await renderScreen('DebitCardRequest', { numeroPratica: account.dossierNumber });
  expect(await screen.findByRole('button', { name: 'Avanti' })).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: /veloce/ }));
  await press('Avanti');
  expect(await screen.findByText(/costo 20 €$/)).toBeOnTheScreen();
  await press('Conferma con PASSWORD');
  fireEvent.changeText(await screen.findByLabelText('Password'), 'Segreta1');
  await press('Conferma');
  return debitCards.filter(({ iban }) => iban === account.iban);
}

test('an account without a card gets one, and only one', async () => {
  await ask();
  expect(await screen.findByText('Hai richiesto la carta di debito!')).toBeOnTheScreen();
  screen.unmount();
  const cards = await ask();
  const already = "L'operazione non è andata a buon fine. Hai già una richiesta carta in corso";
  expect(await screen.findByText(already)).toBeOnTheScreen();
  await waitFor(() => expect(cards.map(({ position }) => position)).toEqual(['INS']));
});
