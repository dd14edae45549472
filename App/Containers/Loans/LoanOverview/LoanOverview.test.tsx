import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import { goToLoansTab } from '../../../Services/homeTabs';
import { getNavigationState, navigateBack } from '../../../Services/navigation';
// Preloads the screens, so that loading them doesn't count towards the test's timeout.
import '../screens';

const bank = startBank();

const MOVEMENTS = 'RichiestaMovimentiDopoVenditaServlet';
const countRequests = (path: string) => bank.counts[`/clienti/pmc/appjson/${path}`] ?? 0;
const card = (name: RegExp) => screen.findByRole('button', { name });

test('opening the loans tab for a credit line selects this line and shows its latest movements', async () => {
  const { lines } = await logIn(bank, 'sara.galli');
  await renderScreen('Home');
  // The home page loads first, which can take longer than the default timeout.
  await screen.findByText('I tuoi prestiti', {}, { timeout: 15_000 });
  const line = lines.find(({ general }) => general.rotativeCredit === 'S')!;
  line.uses.push({ at: bank.now(), shop: 'Vivaio Lariano', cents: 4_250, description: 'Acquisto' });

  bank.faults = [{ kind: 'error', path: MOVEMENTS, times: 1 }];
  act(() => goToLoansTab(line.dossierNumber));
  expect(
    await screen.findByText('Non è stato possibile caricare i movimenti.', {}, { timeout: 5000 }),
  ).toBeOnTheScreen();
  await press('Riprova');
  expect(await screen.findByText('Vivaio Lariano')).toBeOnTheScreen();

  // The movements are reloaded when the customer comes back from the credit line's details, not when they open them.
  const before = countRequests(MOVEMENTS);
  fireEvent.press(await card(/^Credito rotativo.*Stato In corso/));
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('RotativeCreditDetail'));
  expect(countRequests(MOVEMENTS)).toBe(before);
  act(() => navigateBack());
  await waitFor(() => expect(countRequests(MOVEMENTS)).toBe(before + 1));

  // Coming back from a movement's details doesn't reload the list.
  fireEvent.press(await card(/^Vivaio Lariano/));
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('TransactionDetails'));
  act(() => navigateBack());
  await settle();
  expect(countRequests(MOVEMENTS)).toBe(before + 1);
}, 30_000);
