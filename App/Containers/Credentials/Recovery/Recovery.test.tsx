import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { lastCode, logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { actions, store } from '../../../Store';
// Preloads the screens, so that loading them doesn't count towards the first test's timeout.
import '../screens';

jest.mock('../../Login/screens', () => ({ Login: () => null, PrivacyScreen: () => null }));
jest.mock('../../Home/screens', () => ({ Home: () => null }));

const bank = startBank();

const expectScreen = (name: string) => waitFor(() => expect(getNavigationState().at(-1)?.name).toBe(name));
const expectText = async (text: string | RegExp) => expect(await screen.findByText(text)).toBeOnTheScreen();

const fill = async (label: string, text = '') => fireEvent.changeText(await screen.findByLabelText(label), text);

async function typeCode(code?: string) {
  const field = await screen.findByLabelText('Codice di conferma');
  fireEvent.changeText(field, code ?? lastCode(bank));
  await press('Conferma');
}

async function open(params?: { fromEmail: string }) {
  await renderScreen('Prelogin');
  act(() => navigate('Login'));
  act(() => navigate('Recovery', params));
  await settle();
}

async function choose(what: string) {
  await open();
  fireEvent.press(await screen.findByRole('radio', { name: what }));
  await press('Avanti');
}

/** The customer's phone number without the country code, as customers type it. */
const phoneOf = (username: string) => bank.find(username)?.person.phone.replace('+39', '');

const mail = () => bank.outbox.find(({ kind }) => kind === 'email')?.text ?? '';

/** Requests the recovery e-mail, and returns the token from its link. */
async function askForLink(username: string) {
  await choose('Password');
  await fill('Nome utente', `${username} `);
  await fill('Cellulare', phoneOf(username));
  await press('Conferma');
  await expectText('Link di recupero\ninviato');
  return mail().split('/').at(-1) ?? '';
}

test('a lost user name is sent by e-mail', async () => {
  await choose('Nome utente');
  await fill('Codice fiscale', bank.find('mario.rossi')?.person.fiscalCode.toLowerCase());
  await fill('Cellulare', '3330000000');
  await press('Conferma');
  await expectText('Verifica i dati inseriti oppure effettua una nuova registrazione');
  await fill('Cellulare', phoneOf('mario.rossi'));
  await press('Conferma');
  await expectText('Ti abbiamo inviato\nil tuo nome utente!');
  expect(mail()).toContain('mario.rossi');
  await press('Entra');
  await expectScreen('Login');
});

test('the app doesn’t say that the user name was sent if the bank’s answer doesn’t say so', async () => {
  await choose('Nome utente');
  await fill('Codice fiscale', bank.find('mario.rossi')?.person.fiscalCode);
  await fill('Cellulare', phoneOf('mario.rossi'));
  bank.faults = [{ kind: 'error', status: 404, body: 'noData', path: 'userCredentials' }];
  await press('Conferma');
  await expectText('Non è stato possibile procedere con l’operazione richiesta');
});

test('the link from the e-mail lets the customer replace an expired password', async () => {
  const fromEmail = await askForLink('rita.fontana');
  act(() => navigate('Recovery', { fromEmail }));
  await fill('Crea una password', 'Segreta1');
  await press('Conferma');
  await typeCode();
  await expectText(/non può essere uguale alla precedente/);

  await press('Indietro');
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  await expectText('Ti abbiamo inviato un nuovo codice');
  await typeCode('000000');
  await expectText(/Non hai inserito il codice OTP corretto/);
  await typeCode();
  await expectText('Ora hai una nuova password!');
  expect(bank.find('rita.fontana')).toMatchObject({ password: 'Nuova2026', passwordExpired: false });
  await press('Entra');
  await expectScreen('Login');
});

test('a link from the e-mail is refused after two hours', async () => {
  const fromEmail = await askForLink('mario.rossi');
  bank.setNow(bank.now() + 2 * 3_600_000);
  act(() => navigate('Recovery', { fromEmail }));
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  await expectText('Se il link è scaduto, chiedine uno nuovo da “Recupera i miei dati”');
  await press('Indietro');
  await expectScreen('Login');
});

test('after leaving a link that opened the app, the customer can ask for a new one', async () => {
  await renderScreen('Prelogin');
  act(() => navigate('Recovery', { fromEmail: 'expired' }));
  await press('Annulla');
  await press('Sì, voglio abbandonare');
  await expectScreen('Login');
  act(() => navigate('Recovery'));
  await expectText('Scegli che cosa recuperare:');
});

test('if the bank’s answer gets lost, the new password is neither confirmed nor refused, also at the next try', async () => {
  const fromEmail = await askForLink('mario.rossi');
  act(() => navigate('Recovery', { fromEmail }));
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  bank.faults = [{ kind: 'lost', path: '/execute', times: 1 }];
  await typeCode();
  await expectText('Non sappiamo se la password è cambiata');
  expect(screen.queryByText('Ora hai una nuova password!')).toBeNull();
  // The bank has changed the password, so it refuses the code that is still in the field.
  act(() => void store.dispatch(actions.closeFeedback()));
  await press('Conferma');
  await waitFor(() => expect(store.getState().feedback.open).toBe(true));
  expect(store.getState().feedback.mainMessage).toBe('Non sappiamo se la password è cambiata');
});

test('a logged-in customer who follows the link has to log in again afterwards', async () => {
  await logIn(bank, 'mario.rossi');
  await renderScreen('Home');
  act(() => navigate('Recovery', { fromEmail: 'anything' }));
  await press('Annulla');
  await press('Sì, voglio abbandonare');
  await expectScreen('Login');
  expect(store.getState().user.logged).toBe(false);
  expect(bank.counts['/pkmslogout']).toBe(1);
});
