import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { FaultKind } from '../../../../Sandbox/bank';
import { logsOf } from '../../../../Sandbox/services/startup';
import { lastCode, logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import * as biometrics from '../../../Device/biometrics';
import { secureGet, secureSet } from '../../../Services/credentials';
import type { CredentialKey } from '../../../Services/credentials';
import { callChannelPlainService } from '../../../Services/Http';
import { logConfiguration } from '../../../Services/logging';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { abandonSessions, isTypedPassword } from '../../../Services/session';
import { actions, store } from '../../../Store';
import { settings } from '../../../Utils/settings';
// Loaded now, and not within the time of the first test.
import '../screens';
import { forgetCustomer } from './phone';

// What comes after has tests of its own.
jest.mock('../../Home/screens', () => ({ Home: () => null }));

const bank = startBank();
beforeEach(forgetCustomer);

const CREDENTIALS = '/digitalbank/LoginMng/rest/public/login/V1/credentials';
const GATEWAY = '/pkmslogin.form';

/** As customers come to it. */
async function openLogin() {
  const drawn = await renderScreen('Prelogin');
  act(() => navigate('Login'));
  await settle();
  await screen.findByLabelText('Nome utente');
  return drawn;
}

const page = () => getNavigationState().at(-1)?.name;

const stored = (...keys: CredentialKey[]) => Promise.all(keys.map(secureGet));

async function typeCredentials(username: string, password = 'Segreta1') {
  fireEvent.changeText(await screen.findByLabelText('Nome utente'), username);
  fireEvent.changeText(screen.getByLabelText('Password'), password);
  await press('Entra');
}

async function typeCode(code?: string) {
  const field = await screen.findByLabelText('Codice di conferma');
  fireEvent.changeText(field, code ?? lastCode(bank));
  await press('Conferma');
}

const alert = async (text: string | RegExp) => expect(await screen.findByText(text)).toBeOnTheScreen();

const leavesFor = (name: string) => waitFor(() => expect(page()).toBe(name));

/** Answers one path otherwise than the bank does. */
function answerAt(path: string, body: string) {
  const handle = bank.handle.bind(bank);
  jest
    .spyOn(bank, 'handle')
    .mockImplementation(async (request) =>
      request.url === path ? { status: 200, headers: { 'content-type': 'text/html' }, body } : handle(request),
    );
}

const FAILED = "L'operazione non è andata a buon fine";

test('whoever comes back from looking for their data begins afresh', async () => {
  await openLogin();
  await typeCredentials('mario.rossi', 'Sbagliata1');
  await alert(/^Nome utente o password non corretti/);
  fireEvent(screen.getByLabelText('Password'), 'blur');
  await press('Recupera i miei dati');
  await leavesFor('Recovery');
  act(() => navigate('Login'));
  await waitFor(() => expect(screen.getByLabelText('Password')).toHaveProp('value', ''));
  expect(screen.getByLabelText('Nome utente')).toHaveProp('value', 'mario.rossi');
  expect(screen.queryByText(/non corretti|Specificare/)).toBeNull();
});

test('a customer with a card types the code from the SMS, and next time the phone answers for them', async () => {
  const first = await openLogin();
  await typeCredentials('mario.rossi ');
  await typeCode();
  await leavesFor('Home');
  expect(isTypedPassword('Segreta1')).toBe(true);
  expect(store.getState().user).toMatchObject({ username: 'mario.rossi', isBancario: false });
  first.unmount();

  await openLogin();
  await waitFor(() => expect(screen.getByLabelText('Nome utente')).toHaveProp('value', 'mario.rossi'));
  fireEvent.changeText(screen.getByLabelText('Password'), 'Segreta1');
  await press('Entra');
  await leavesFor('Home');
  expect(bank.outbox).toHaveLength(1);
});

test('an account holder types a code on a phone that has forgotten them, and then the phone signs', async () => {
  await logIn(bank, 'giulia.conti');
  const first = await openLogin();
  await typeCredentials('giulia.conti');
  await typeCode();
  await leavesFor('Home');
  first.unmount();

  await openLogin();
  await typeCredentials('giulia.conti');
  await leavesFor('Home');
  expect(bank.outbox).toHaveLength(1);
});

test('whom the bank trusts needs the password alone', async () => {
  await openLogin();
  await typeCredentials('ugo.valli');
  await leavesFor('Home');
  expect(bank.outbox).toHaveLength(0);
});

test.each<[FaultKind | 'password', string, string]>([
  ['password', CREDENTIALS, 'Nome utente o password non corretti. Controlla e riprova.'],
  ['error', CREDENTIALS, FAILED],
  ['lost', CREDENTIALS, FAILED],
  ['maintenance', CREDENTIALS, FAILED],
])('after a failure (%s) the customer is told why, and can try again', async (kind, path, message) => {
  if (kind !== 'password') bank.faults = [{ kind, path }];
  await openLogin();
  await typeCredentials('mario.rossi', kind === 'password' ? 'Sbagliata1' : 'Segreta1');
  await alert(message);

  bank.faults = [];
  await typeCredentials('mario.rossi');
  expect(await screen.findByRole('heading', { name: 'Conferma via SMS' })).toBeOnTheScreen();
});

test('a wrong code can be typed again', async () => {
  await openLogin();
  await typeCredentials('mario.rossi');
  await alert(new RegExp(`finisce con ${bank.find('mario.rossi')?.person.phone.slice(-4)}`));
  await typeCode('000000');
  await alert('Il codice non è corretto. Controlla l’SMS e riprova.');
  expect(screen.getByLabelText('Codice di conferma')).toHaveProp('value', '');
  await typeCode();
  await leavesFor('Home');
  expect(store.getState().feedback.open).toBe(false);
});

test('a code that has expired leads back to the password', async () => {
  await openLogin();
  await typeCredentials('mario.rossi');
  await screen.findByLabelText('Codice di conferma');
  bank.setNow(bank.now() + 10 * 60_000);
  await typeCode();
  await alert('Il codice inserito è scaduto. Devi effettuare nuovamente il login.');
  await typeCredentials('mario.rossi');
  await typeCode();
  await leavesFor('Home');
});

test.each<FaultKind>(['error', 'lost', 'maintenance'])(
  'without a session (%s) nobody gets in, and nothing is remembered; the password leads on',
  async (kind) => {
    bank.faults = [{ kind, path: GATEWAY }];
    await openLogin();
    await typeCredentials('mario.rossi');
    await typeCode();
    await alert(FAILED);
    expect(page()).toBe('Login');
    expect(await stored('username', 'password')).toEqual(['', '']);

    bank.faults = [];
    await press('Entra');
    await typeCode();
    await leavesFor('Home');
  },
);

test('after too many wrong passwords the bank wants the fiscal code, and the right password with it', async () => {
  const typeFiscalCode = async (username: string) => {
    fireEvent.changeText(await screen.findByLabelText('Codice fiscale'), bank.find(username)?.person.fiscalCode);
    await press('Continua');
  };
  await openLogin();
  for (const password of ['Sbagliata1', 'Sbagliata2', 'Sbagliata3']) {
    await typeCredentials('mario.rossi', password);
    await alert('Nome utente o password non corretti. Controlla e riprova.');
  }
  await typeCredentials('mario.rossi', 'Sbagliata4');
  await typeFiscalCode('anna.neri');
  await alert('Il codice fiscale inserito non è corretto.');
  await typeFiscalCode('mario.rossi');
  await alert('Nome utente o password non corretti. Controlla e riprova.');
  await typeCredentials('mario.rossi');
  await typeFiscalCode('mario.rossi');
  await typeCode();
  await leavesFor('Home');
});

test('however often the customer presses, one login starts', async () => {
  await openLogin();
  fireEvent.changeText(screen.getByLabelText('Nome utente'), 'mario.rossi');
  fireEvent.changeText(screen.getByLabelText('Password'), 'Segreta1');
  const button = screen.getByRole('button', { name: 'Entra' });
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
  fireEvent.press(button);
  await screen.findByLabelText('Codice di conferma');
  expect(bank.counts[CREDENTIALS]).toBe(1);
});

test('a phone whose key the bank refuses starts over with a code, and does not ask for the finger again', async () => {
  const customer = bank.find('mario.rossi');
  customer?.clientKeys.push('the bank has another one');
  await secureSet('username', 'mario.rossi');
  await secureSet('password', 'Segreta1');
  await secureSet('clientKey', 'than the phone');
  await secureSet('fingerprintEnabled', 'enabled');
  const authenticate = jest.spyOn(biometrics, 'authenticate').mockResolvedValue(true);
  store.dispatch(actions.setBiometrics('Fingerprint'));

  await renderScreen('Prelogin');
  act(() => navigate('Login'));
  expect(await screen.findByLabelText('Codice di conferma')).toBeOnTheScreen();
  expect(authenticate).toHaveBeenCalledTimes(1);
  expect(await stored('fingerprintEnabled', 'username', 'clientKey')).toEqual(['', '', '']);
  await typeCode();
  await leavesFor('Biometrics');
});

test.each([
  ['anna.neri', 'Biometrics'],
  ['ugo.valli', 'Home'],
])('the Trivex edition offers the finger to those who have its line: %s', async (username, next) => {
  jest.replaceProperty(settings, 'APP', 'TRIVEX');
  Object.assign(bank.find(username) ?? {}, { isTrusted: true });
  store.dispatch(actions.setBiometrics('Fingerprint'));
  await openLogin();
  await typeCredentials(username);
  await leavesFor(next);
});

test('the Trivex edition asks no token of those who have nothing there', async () => {
  jest.replaceProperty(settings, 'APP', 'TRIVEX');
  await openLogin();
  await typeCredentials('tina.fabbri');
  expect(await screen.findByText(/Non possiedi una Trivex/)).toBeOnTheScreen();
  await waitFor(() => expect(bank.counts['/pkmslogout']).toBeGreaterThan(0));
  expect(await stored('username')).toEqual(['']);
});

test('whoever has just signed up finds their new user name, and the phone’s owner is not asked for', async () => {
  await secureSet('username', 'mario.rossi');
  await secureSet('password', 'Segreta1');
  await secureSet('fingerprintEnabled', 'enabled');
  const authenticate = jest.spyOn(biometrics, 'authenticate').mockResolvedValue(true);
  store.dispatch(actions.setBiometrics('Fingerprint'));
  await renderScreen('Login', { username: 'anna.neri' });
  await waitFor(() => expect(screen.getByLabelText('Nome utente')).toHaveProp('value', 'anna.neri'));
  fireEvent.changeText(screen.getByLabelText('Password'), 'Segreta1');
  await press('Entra');
  await typeCode();
  expect(authenticate).not.toHaveBeenCalled();
  await leavesFor('Biometrics');
});

test('someone else on the same phone finds nothing of the customer before, whom it forgets once they are in', async () => {
  await secureSet('username', 'mario.rossi');
  await secureSet('password', 'Segreta1');
  await secureSet('clientKey', 'of Mario');
  store.dispatch(actions.setHomeTabSelectedIndex(1));
  await openLogin();
  // The bank has closed that session long ago, and says so while the new login runs.
  answerAt('/clienti/pmc/appjson/LogoutServlet', '{"returnCodeList":["11"]}');
  await typeCredentials('anna.neri');
  expect(await screen.findByLabelText('Codice di conferma')).toBeOnTheScreen();
  expect(bank.counts['/pkmslogout']).toBe(1);
  await typeCode('000000');
  await alert('Il codice non è corretto. Controlla l’SMS e riprova.');
  expect(await stored('username', 'password', 'clientKey')).toEqual(['mario.rossi', 'Segreta1', 'of Mario']);
  expect(store.getState().home.homeTabSelectedIndex).toBe(1);
  await typeCode();
  await leavesFor('Home');
  expect(await stored('username', 'clientKey')).toEqual(['anna.neri', bank.find('anna.neri')?.clientKeys[0]]);
  expect(store.getState().home.homeTabSelectedIndex).toBe(0);
});

test('the record of a login names who has logged in, not the customer before', async () => {
  jest.replaceProperty(settings, 'ENV', 'TST');
  await logConfiguration();
  await logIn(bank, 'mario.rossi');
  await openLogin();
  await typeCredentials('anna.neri');
  await screen.findByLabelText('Codice di conferma');
  expect(logsOf(bank).find(({ appLogLevel }) => appLogLevel === 'GRADLS')).toMatchObject({
    message: 'operation: login, method: password',
    customer: bank.find('anna.neri')?.customerIdentifier,
  });
});

test('the logout of the session before never hits the next one', async () => {
  await logIn(bank, 'mario.rossi');
  bank.faults = [{ kind: 'slow', path: 'LogoutServlet', milliseconds: 1000, times: 1 }];
  void abandonSessions();
  await openLogin();
  await typeCredentials('mario.rossi');
  await typeCode();
  await leavesFor('Home');
  expect(bank.counts['/pkmslogout']).toBe(2);
  expect(await callChannelPlainService('GET', 'GetProfile')).toBeDefined();
  expect(isTypedPassword('Segreta1')).toBe(true);
});

test('an expired session is closed at the bank before the next login', async () => {
  store.dispatch(actions.setLogged(true));
  await renderScreen('Login', { sessionExpired: true });
  await waitFor(() => expect(getNavigationState().at(-1)?.params).toEqual({ sessionExpired: false }));
  expect(bank.counts).toMatchObject({ '/clienti/pmc/appjson/LogoutServlet': 1, '/pkmslogout': 1 });
  expect(store.getState().user.logged).toBe(false);
  await alert('Sessione scaduta');
  await typeCredentials('mario.rossi');
  expect(await screen.findByLabelText('Codice di conferma')).toBeOnTheScreen();
});

test.each([
  ['ends the login', '555030', 'Login', 'Si è verificato un errore temporaneo, riprova tra poco'],
  ['leaves the question to the activation', '500', 'RivedoTokenIntro', 'Attiva il mobile token'],
])('a bank that cannot say which phones sign %s', async (_, errorCode, expected, text) => {
  const errors = [{ errorCode, errorDescription: 'Read timed out' }];
  answerAt('/digitalbank/OTPMng/rest/otp/V1/tokens', JSON.stringify({ data: null, errors }));
  await openLogin();
  await typeCredentials('giulia.conti');
  await alert(text);
  expect(page()).toBe(expected);
});

test('a password that has run out can only be changed on the web site', async () => {
  answerAt(GATEWAY, '<title>PKMS Administration: Expired Password</title>');
  await openLogin();
  await typeCredentials('giulia.conti');
  await alert('Recati sul sito www.zynera.example ed effettua il cambio password');
  await waitFor(() => expect(bank.counts['/pkmslogout']).toBe(2));
  await waitFor(() => expect(getNavigationState().at(-1)).toMatchObject({ params: { sessionExpired: false } }));
  expect(page()).toBe('Login');
  expect(screen.queryByText('Sessione scaduta')).toBeNull();
});
