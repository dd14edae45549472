import CookieManager from '@preeternal/react-native-cookie-manager';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { lastCode, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import type { FaultKind } from '../../../../Sandbox/bank';
import { clientNumberOf, newcomersOf } from '../../../../Sandbox/services/registration';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { store } from '../../../Store';
import { settings } from '../../../Utils/settings';
// Preloads the screens, so that loading them doesn't count towards the first test's timeout.
import '../screens';

jest.mock('../../Login/screens', () => ({ Login: () => null, PrivacyScreen: () => null }));

const bank = startBank();

/** Two customers who can register: the first with a client number, the second with the code from the bank's e-mail. */
const newcomers = () => newcomersOf(bank).map(({ customer }) => customer);

const expectScreen = (name: string) => waitFor(() => expect(getNavigationState().at(-1)?.name).toBe(name));
const expectText = async (text: string | RegExp) => expect(await screen.findByText(text)).toBeOnTheScreen();
const heading = (name: string) => screen.findByRole('heading', { name });

async function fill(label: string, text = '') {
  fireEvent.changeText(await screen.findByLabelText(label), text);
}

async function openSignup() {
  await renderScreen('Prelogin');
  act(() => navigate('Signup'));
  await settle();
  await heading('Registrati');
}

async function identify(clientCode?: string, fiscalCode?: string) {
  const [silvia] = newcomers();
  await openSignup();
  fireEvent.press(await screen.findByRole('radio', { name: /NUMERO CLIENTE/ }));
  await press('Avanti');
  await fill('Codice cliente', clientCode ?? silvia?.customerIdentifier);
  await press('Avanti');
  await fill('Codice fiscale', fiscalCode ?? silvia?.person.fiscalCode);
  await press('Avanti');
}

async function typeCode(code?: string) {
  const field = await screen.findByLabelText('Codice di conferma');
  fireEvent.changeText(field, code ?? lastCode(bank));
  await press('Conferma');
}

test('the Trivex edition addresses Trivex customers', async () => {
  jest.replaceProperty(settings, 'APP', 'TRIVEX');
  await openSignup();
  expect(await screen.findByText(/Trivex\?/)).toBeOnTheScreen();
  expect(screen.queryByText(/Zynera/)).toBeNull();
});

test('a registration starts without old cookies, and keeps its own when a web page opens over it', async () => {
  const set = (name: string) => CookieManager.set(settings.baseURL, { name, value: 'x' });
  await set('OLD');
  const handle = bank.handle.bind(bank);
  jest.spyOn(bank, 'handle').mockImplementation(async (request) => {
    if (request.url.includes('GetContextAttributesServlet')) await set('NEW');
    return handle(request);
  });
  await openSignup();
  await waitFor(() => expect(store.getState().feedback.loaders).toEqual({}));
  act(() => navigate('WebView', { props: { uri: `${settings.baseURL}/prova/aiuto`, bigTitle: 'Aiuto' } }));
  await screen.findByLabelText('Aiuto');
  const cookies = await CookieManager.get(settings.baseURL);
  expect(['OLD' in cookies, 'NEW' in cookies]).toEqual([false, true]);
});

test('a customer with a client number can register with a user name and a password', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'silvia.96');
  await press('Conferma');
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  await expectText(/registrazione con successo!/);
  expect(bank.find('silvia.96')).toMatchObject({ password: 'Nuova2026', person: { name: 'Silvia' } });
  await press('Concludi');
  await expectScreen('Login');
  expect(getNavigationState()).toMatchObject([{ name: 'Prelogin' }, { params: { username: 'silvia.96' } }]);
});

test('an expired code shows a message, and doesn’t count as a wrong attempt', async () => {
  await identify();
  await screen.findByLabelText('Codice di conferma');
  const [now, code, later] = [Date.now, lastCode(bank), 6 * 60_000];
  jest.spyOn(Date, 'now').mockImplementation(() => now() + later);
  bank.setNow(now() + later);
  for (let attempt = 0; attempt < 3; attempt += 1) {
    await typeCode(code);
    await expectText('Il codice è scaduto. Torna indietro per riceverne un altro.');
    await waitFor(() => expect(screen.getByLabelText('Codice di conferma')).toHaveProp('value', ''));
  }
  await press('Identificazione');
  await press('Avanti');
  await typeCode();
  expect(await screen.findByLabelText('Nome utente')).toBeOnTheScreen();
});

test('customers can also register with the code from the e-mail, even with an accent in their name', async () => {
  const niccolo = newcomers()[1];
  await openSignup();
  fireEvent.press(await screen.findByRole('radio', { name: /PRE REGISTRAZIONE/ }));
  await press('Avanti');
  await fill('Codice pre registrazione, 1 di 8', '40718263');
  await press('Avanti');
  await fill('Codice fiscale', niccolo?.person.fiscalCode.toLowerCase());
  await press('Avanti');
  await typeCode();
  await fill('Nome utente', 'niccolo');
  await press('Conferma');
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  await expectText("Riceverai un'email di conferma.");
  expect(bank.find('niccolo')).toBe(niccolo);
});

test('a customer can replace a user name that is taken', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'mario.rossi');
  await press('Conferma');
  await expectText('Username non disponibile');
  await fill('Nome utente', 'mario.rossi2');
  await press('Conferma');
  expect(await screen.findByLabelText('Crea una password')).toBeOnTheScreen();
});

test('a customer who is already registered is led to the login', async () => {
  const mario = bank.find('mario.rossi')!;
  await identify(clientNumberOf(mario), mario.person.fiscalCode);
  await expectText('Sei già registrato in Area Clienti: se non li ricordi, recupera i tuoi dati di accesso');
  await press('Vai alla login');
  await expectScreen('Login');
});

test('after “already registered”, the customer can go back and correct their data', async () => {
  const mario = bank.find('mario.rossi')!;
  await identify(clientNumberOf(mario), mario.person.fiscalCode);
  await screen.findByRole('button', { name: 'Vai alla login' });
  await press('Registrati');
  expect(await screen.findByRole('button', { name: 'Avanti' })).toBeOnTheScreen();
});

test('a visitor whom the bank doesn’t know gets a message, and can correct their data', async () => {
  await identify('12345678901234');
  await expectText('Utente non trovato');
  await press('Registrati');
  await fill('Codice cliente', newcomers()[0]?.customerIdentifier);
  await press('Avanti');
  await screen.findByLabelText('Codice fiscale');
  await press('Avanti');
  await heading('Conferma via SMS');
});

test('a wrong code can be corrected or replaced, and after three wrong codes the customer has to start over', async () => {
  await identify();
  await typeCode('000000');
  await expectText('OTP errato, riprova.');
  await press('Identificazione');
  await press('Avanti');
  await expectText('Ti abbiamo inviato un nuovo codice');
  expect(screen.queryByText('OTP errato, riprova.')).toBeNull();
  await typeCode('000000');
  await expectText('OTP errato, riprova.');
  await typeCode('000000');
  await heading('Oops!');
  await press('Torna alla login');
  await expectScreen('Login');
});

const SERVLETS = '/clienti/pmc/appjson';

test.each<FaultKind | 'expired'>(['error', 'maintenance', 'lost', 'expired'])(
  'without a valid answer (%s) the registration isn’t shown as successful',
  async (kind) => {
    await identify();
    await typeCode();
    await fill('Nome utente', 'silvia.96');
    await press('Conferma');
    const path = `${SERVLETS}/ControlloDatiDiAccessoServlet`;
    if (kind === 'expired') {
      const handle = bank.handle.bind(bank);
      const body = '{"objReturn":null,"returnCodeList":["11"],"returnDescList":[]}';
      jest
        .spyOn(bank, 'handle')
        .mockImplementation(async (request) =>
          request.url === path ? { status: 200, headers: {}, body } : handle(request),
        );
    } else bank.faults = [{ kind, path }];
    await fill('Crea una password', 'Nuova2026');
    await press('Conferma');
    await expectText('Non sappiamo se la registrazione è riuscita');
    expect(screen.queryByText(/con successo/)).toBeNull();
    if (kind === 'expired') await expectScreen('Login');
  },
);

test('after a lost answer, another try doesn’t say that the registration has failed', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'silvia.96');
  await press('Conferma');
  bank.faults = [{ kind: 'lost', path: `${SERVLETS}/ControlloDatiDiAccessoServlet`, times: 1 }];
  await fill('Crea una password', 'Nuova2026');
  for (let tries = 0; tries < 2; tries += 1) {
    await press('Conferma');
    await expectText('Non sappiamo se la registrazione è riuscita');
    expect(store.getState().feedback.type).toBe('warning');
  }
  expect(bank.find('silvia.96')).toBeDefined();
});

test('the back button leads through the steps and out of the registration', async () => {
  await identify();
  await heading('Conferma via SMS');
  for (const [button, title] of [
    ['Identificazione', 'Identificazione'],
    ['Registrati', 'Identificazione'],
    ['Registrati', 'Registrati'],
  ] as const) {
    await press(button);
    await heading(title);
  }
  await press('Indietro');
  await expectScreen('Prelogin');
});
