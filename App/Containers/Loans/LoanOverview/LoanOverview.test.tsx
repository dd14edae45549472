import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import { goToLoansTab } from '../../../Services/homeTabs';
import { getNavigationState, navigateBack } from '../../../Services/navigation';
// Loaded now, and not within the time of the test.
import '../screens';

const bank = startBank();

const MOVEMENTS = 'RichiestaMovimentiDopoVenditaServlet';
const asked = (path: string) => bank.counts[`/clienti/pmc/appjson/${path}`] ?? 0;
const card = (name: RegExp) => screen.findByRole('button', { name });

test('a line that the customer comes for is brought forward, with its latest uses', async () => {
  const { lines } = await logIn(bank, 'sara.galli');
  await renderScreen('Home');
  // The home itself loads first.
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

  // What has been answered is asked again only when the customer comes back from elsewhere.
  const before = asked(MOVEMENTS);
  fireEvent.press(await card(/^Credito rotativo.*Stato In corso/));
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('RotativeCreditDetail'));
  expect(asked(MOVEMENTS)).toBe(before);
  act(() => navigateBack());
  await waitFor(() => expect(asked(MOVEMENTS)).toBe(before + 1));

  // A look at a movement is no reason.
  fireEvent.press(await card(/^Vivaio Lariano/));
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('TransactionDetails'));
  act(() => navigateBack());
  await settle();
  expect(asked(MOVEMENTS)).toBe(before + 1);
}, 30_000);
