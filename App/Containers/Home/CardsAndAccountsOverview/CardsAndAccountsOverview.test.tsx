import { act, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { goToCarteTab, goToContiTab } from '../../../Services/homeTabs';
import { navigate, navigateBack } from '../../../Services/navigation';
import { refreshProducts } from '../../../Services/operations';
import { renewReads } from '../../../Services/reads';
import { actions, store } from '../../../Store';
// Loaded now, and not within the time of the first test.
import '../screens';

const bank = startBank();

/** The tab with one of the customer's credit cards in front. */
async function openCard(username: string, name: string) {
  const { lines } = await logIn(bank, username);
  const line = lines.find(({ general }) => general.cardDescription === name)!;
  await renderScreen('Home');
  act(() => goToCarteTab(line.dossierNumber));
  return line;
}

test('a card that has just been activated can be paused at once', async () => {
  const { cards } = await openCard('ivo.marchi', 'CARTA NUOVA');
  await screen.findByRole('button', { name: 'Blocca la carta' });
  delete cards[0]!.blocked;
  await act(() => refreshProducts());
  expect(await screen.findByRole('button', { name: 'Metti in pausa' })).toBeOnTheScreen();
});

test('whoever activates the first card sees it, also where it moves behind another one', async () => {
  const { debitCards } = await logIn(bank, 'luca.ferri');
  await renderScreen('Home');
  act(() => goToCarteTab(''));
  await screen.findByText('1 di 6');
  debitCards.find(({ status }) => status === 'W')!.status = '0';
  await act(() => refreshProducts());
  expect(await screen.findByText('2 di 6')).toBeOnTheScreen();
});

test('whoever activates the new one of two cards stays with it', async () => {
  const { lines } = await logIn(bank, 'carla.riva');
  const renewed = lines.find(({ cards }) => cards.length === 2)!;
  await renderScreen('Home');
  act(() => goToCarteTab(renewed.dossierNumber));
  await screen.findByText('5 di 9');
  renewed.cards[0]!.blocked = undefined;
  await act(() => refreshProducts());
  expect(screen.getByText('5 di 9')).toBeOnTheScreen();
});

test('of two cards the one shows as paused that was, also when the other is in front', async () => {
  const { dossierNumber: inFront } = await openCard('ivo.marchi', 'CARTA ORO');
  await screen.findByRole('button', { name: 'Metti in pausa' });
  const other = bank.find('ivo.marchi')!.lines.find(({ dossierNumber }) => dossierNumber !== inFront)!;
  const parameters = { dossierNumberOrId: other.dossierNumber, inControlSetting: { account: 'N' } };
  act(() => {
    store.dispatch(actions.setServiceDrawerClose({ isLastPauseResumeDrawerSuccess: true, parameters }));
  });
  expect(await screen.findByRole('button', { name: /^Carta Viaggi.*In pausa/ })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Carta Oro.*Attiva/ })).toBeOnTheScreen();
});

test('a card can be paused though the bank did not say how it stands', async () => {
  bank.faults = [{ kind: 'error', path: '/settings', times: 1 }];
  await openCard('ivo.marchi', 'CARTA ORO');
  expect(await screen.findByRole('button', { name: /^Carta Oro.*Non disponibile/ })).toBeOnTheScreen();
  await press('Metti in pausa');
  expect(await screen.findByText('Metti in pausa la tua carta di credito')).toBeOnTheScreen();
});

test('whether a paused card still is, the bank is asked each time the customer comes back', async () => {
  const { controls, dossierNumber } = await openCard('carla.riva', 'CARTA VIAGGI');
  await screen.findByRole('button', { name: 'Riabilita' });
  act(() => navigate('CreditCardDetail', { numeroPratica: dossierNumber }));
  controls.account = 'Y';
  act(() => navigateBack());
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Riabilita' })).toBeNull());
  expect(screen.getByRole('button', { name: 'Metti in pausa' })).toBeOnTheScreen();
});

test('an account’s latest movements say when they may not be the latest', async () => {
  const { accounts } = await logIn(bank, 'bianca.sala');
  await renderScreen('Home');
  act(() => goToContiTab(accounts[0]!.dossierNumber));
  await screen.findAllByText('Giroconto');
  bank.faults = [{ kind: 'error', path: 'findPagination', times: 1 }];
  await act(() => renewReads(['accountMovements']).catch(() => {}));
  await screen.findByText('Non è stato possibile caricare tutti i movimenti.');
  expect(screen.getAllByText('Giroconto')).not.toHaveLength(0);
  await press('Riprova');
  await waitFor(() => expect(screen.queryByText(/^Non è stato possibile/)).toBeNull());
});

test('an account without an IBAN has no movements to wait for', async () => {
  const { accounts } = bank.find('bianca.sala')!;
  accounts[0]!.record = { iban: '', iban_enc: '' };
  await logIn(bank, 'bianca.sala');
  await renderScreen('Home');
  act(() => goToContiTab(accounts[0]!.dossierNumber));
  expect(await screen.findByText('Nessun movimento disponibile')).toBeOnTheScreen();
});
