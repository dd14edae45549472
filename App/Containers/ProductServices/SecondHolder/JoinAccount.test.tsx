import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { goToContiTab } from '../../../Services/homeTabs';
import { getNavigationState } from '../../../Services/navigation';
import { settings } from '../../../Utils/settings';

const bank = startBank();

async function openAccounts(username: string) {
  const customer = await logIn(bank, username);
  await renderScreen('Home');
  act(goToContiTab);
  return customer;
}

test('a second holder can join a new account', async () => {
  const { accounts } = await openAccounts('chiara.leoni');
  fireEvent.press(await screen.findByRole('button', { name: /^Aggiungi intestatario conto/ }));
  expect(await screen.findByText('Chiara Leoni')).toBeOnTheScreen();
  expect(screen.getByText('Sede di Milano', { exact: false })).toBeOnTheScreen();
  await press('Avanti');
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('WebView'));
  const { uri } = Object(getNavigationState().at(-1)?.params).props;
  expect(uri).toMatch(`${settings.baseURL}/appBD/webapp/customer-acquisition/#/eir?`);
  expect(uri).toMatch(`&id=${accounts[0]?.dossierNumber}&`);
});

test('a customer who has requested an account can check the state of the request', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openAccounts('fabio.sala');
  await press('Controlla la tua richiesta');
  await press('Continua');
  expect(openURL).toHaveBeenCalledWith(settings.trackingRequestInProgress);
});
