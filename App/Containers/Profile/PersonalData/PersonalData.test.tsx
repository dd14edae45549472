import { screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import * as files from '../../../Device/files';
import { getNavigationState } from '../../../Services/navigation';
import { store } from '../../../Store';

const bank = startBank();

const PROFESSIONS = '/digitalbank/EirMng/rest/public/profession/V1/professions';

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
  await waitFor(() => expect(bank.counts[PROFESSIONS]).toBe(1));
  await settle();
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
