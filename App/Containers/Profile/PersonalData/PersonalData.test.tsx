import { screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import * as files from '../../../Device/files';
import { getNavigationState } from '../../../Services/navigation';
import { store } from '../../../Store';

const bank = startBank();

const PROFESSIONS = '/digitalbank/EirMng/rest/public/profession/V1/professions';

const shown = () => getNavigationState().at(-1)?.name;

test('what the bank knows of the customer, in their own words', async () => {
  await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileData');
  // Born at midnight in summer; Italian, and French as well.
  for (const text of ['15/06/1980', 'Torino (TO)', 'Sposato', 'Italiana', 'Comunitaria']) await screen.findByText(text);
  await press('Modifica: Stato civile');
  await waitFor(() => expect(shown()).toBe('UserProfileEditMaritalStatus'));
});

test('all of it can be taken along, whatever the work is called', async () => {
  await logIn(bank, 'marta.serra');
  const opened = jest.spyOn(files, 'openDocument').mockResolvedValue(true);
  await renderScreen('UserProfileData');
  await waitFor(() => expect(bank.counts[PROFESSIONS]).toBe(1));
  await settle();
  // "LIBERO PROFESSIONISTA & CONSULENTE": the bank refuses a question with parts that it doesn't know.
  await press('Scarica i tuoi dati in PDF');
  await waitFor(() => expect(opened.mock.calls[0]?.[0].name).toBe('exportDatiAnagrafici.pdf'));
  bank.faults = [{ kind: 'lost', path: 'exportPersonalData', times: 1 }];
  await press('Ricevi i tuoi dati via email');
  await press('Esporta');
  await waitFor(() => expect(store.getState().feedback.mainMessage).toMatch(/^Non sappiamo/));
  // Another e-mail does no harm: nobody has to look first.
  await press('Ricevi i tuoi dati via email');
  await press('Esporta');
  await screen.findByText('Controlla la tua casella email');
  expect(bank.outbox[0]?.text).toMatch('i tuoi dati personali');
});

test.each([
  ['piera.colli', 'Aggiorna i tuoi dati'],
  ['marco.villa', 'Attiva\nil mobile token'],
])('%s hears first: %s', async (username, title) => {
  await logIn(bank, username);
  await renderScreen('UserProfileData');
  await press('Recapiti secondari');
  await screen.findByText(title);
  expect(shown()).toBe('UserProfileData');
});
