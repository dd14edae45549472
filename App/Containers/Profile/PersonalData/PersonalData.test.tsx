import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as files from '../../../Device/files';
import { getNavigationState } from '../../../Services/navigation';
import { store } from '../../../Store';

const bank = startBank();

const currentPage = () => getNavigationState().at(-1)?.name;

test('the customer’s personal data is shown in readable words', async () => {
  await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileData');
  // The stored birth date is a midnight in summer time. The customer has Italian and French citizenship.
  for (const text of ['15/06/1980', 'Torino (TO)', 'Sposato', 'Italiana', 'Comunitaria']) await screen.findByText(text);
  await press('Modifica: Stato civile');
  await waitFor(() => expect(currentPage()).toBe('UserProfileEditMaritalStatus'));
});

test('the customer can export all personal data, even with a "&" in the profession’s name', async () => {
  await logIn(bank, 'marta.serra');
  const opened = jest.spyOn(files, 'openDocument').mockResolvedValue(true);
  await renderScreen('UserProfileData');
  // In an address "&" starts a new parameter. The bank refuses unknown parameters, so the app must encode the "&".
  await press('Scarica i tuoi dati in PDF');
  await waitFor(() => expect(opened.mock.calls[0]?.[0].name).toBe('exportDatiAnagrafici.pdf'));
  bank.faults = [{ kind: 'lost', path: 'exportPersonalData', times: 1 }];
  await press('Ricevi i tuoi dati via email');
  await press('Esporta');
  await waitFor(() => expect(store.getState().feedback.mainMessage).toMatch(/^Non sappiamo/));
  // A second e-mail does no harm, so the customer may retry without first checking the mailbox.
  await press('Ricevi i tuoi dati via email');
  await press('Esporta');
  await screen.findByText('Controlla la tua casella email');
  expect(bank.outbox[0]?.text).toMatch('i tuoi dati personali');
});

test('while the list of countries is missing, the customer doesn’t seem to have no citizenship', async () => {
  await logIn(bank, 'marta.serra');
  bank.faults = [{ kind: 'error', path: 'nationalities' }];
  await renderScreen('UserProfileData');
  expect(await screen.findAllByText('Non siamo riusciti a caricare il dato.')).toHaveLength(2);
  bank.faults = [];
  fireEvent.press(screen.getAllByRole('button', { name: 'Riprova' })[0]!);
  expect(await screen.findByText('Comunitaria')).toBeOnTheScreen();
});

test('no PDF is made without the name of the customer’s profession', async () => {
  await logIn(bank, 'marta.serra');
  const opened = jest.spyOn(files, 'openDocument').mockResolvedValue(true);
  bank.faults = [{ kind: 'error', path: 'professions' }];
  await renderScreen('UserProfileData');
  await press('Scarica i tuoi dati in PDF');
  await waitFor(() => expect(store.getState().feedback.mainMessage).toMatch(/^Si è verificato un problema/));
  expect(opened).not.toHaveBeenCalled();
  bank.faults = [];
  await press('Scarica i tuoi dati in PDF');
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(1));
  const pdf = Buffer.from(opened.mock.calls[0]![0].base64, 'base64').toString('latin1');
  expect(pdf).toMatch(/Professione \w+/);
});

test.each([
  ['piera.colli', 'Aggiorna i tuoi dati'],
  ['marco.villa', 'Attiva\nil mobile token'],
])('before an edit %s sees the drawer "%s"', async (username, title) => {
  await logIn(bank, username);
  await renderScreen('UserProfileData');
  await press('Recapiti secondari');
  await screen.findByText(title);
  expect(currentPage()).toBe('UserProfileData');
});
