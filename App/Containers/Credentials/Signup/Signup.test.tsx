import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { lastCode, startBank } from '../../../../Tests/bank';
import { press, renderScreen, settle } from '../../../../Tests/render';
import type { FaultKind } from '../../../../Sandbox/bank';
import { clientNumberOf, newcomersOf } from '../../../../Sandbox/services/registration';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { store } from '../../../Store';
import { settings } from '../../../Utils/settings';
// Loaded now, and not within the time of the first test.
import '../screens';

jest.mock('../../Login/screens', () => ({ Login: () => null, PrivacyScreen: () => null }));

const bank = startBank();

/** Who registers with the client number, and who with the code from the e-mail. */
const newcomers = () => newcomersOf(bank).map(({ customer }) => customer);

const leavesFor = (name: string) => waitFor(() => expect(getNavigationState().at(-1)?.name).toBe(name));
const alert = async (text: string | RegExp) => expect(await screen.findByText(text)).toBeOnTheScreen();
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

test('the second edition asks for its own customers', async () => {
  jest.replaceProperty(settings, 'APP', 'TRIVEX');
  await openSignup();
  expect(await screen.findByText(/Trivex\?/)).toBeOnTheScreen();
  expect(screen.queryByText(/Zynera/)).toBeNull();
});

test('a customer with a client number chooses a user name and a password, and they are theirs', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'silvia.96');
  await press('Conferma');
  await fill('Crea una password', 'Nuova2026');
  await press('Conferma');
  await alert(/registrazione con successo!/);
  expect(bank.find('silvia.96')).toMatchObject({ password: 'Nuova2026', person: { name: 'Silvia' } });
  await press('Concludi');
  await leavesFor('Login');
  expect(getNavigationState()).toMatchObject([{ name: 'Prelogin' }, { params: { username: 'silvia.96' } }]);
});

test('a code that is too old says so, and costs no attempt', async () => {
  await identify();
  await screen.findByLabelText('Codice di conferma');
  const [now, code, later] = [Date.now, lastCode(bank), 6 * 60_000];
  jest.spyOn(Date, 'now').mockImplementation(() => now() + later);
  bank.setNow(now() + later);
  for (let attempt = 0; attempt < 3; attempt += 1) {
    await typeCode(code);
    await alert('Il codice è scaduto. Torna indietro per riceverne un altro.');
    await waitFor(() => expect(screen.getByLabelText('Codice di conferma')).toHaveProp('value', ''));
  }
  await press('Identificazione');
  await press('Avanti');
  await typeCode();
  expect(await screen.findByLabelText('Nome utente')).toBeOnTheScreen();
});

test('the code from the e-mail does as well, for a name with an accent too', async () => {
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
  await alert("Riceverai un'email di conferma.");
  expect(bank.find('niccolo')).toBe(niccolo);
});

test('a name that is taken can be changed', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'mario.rossi');
  await press('Conferma');
  await alert('Username non disponibile');
  await fill('Nome utente', 'mario.rossi2');
  await press('Conferma');
  expect(await screen.findByLabelText('Crea una password')).toBeOnTheScreen();
});

test('whoever is a customer of the area already is led to the login', async () => {
  const mario = bank.find('mario.rossi')!;
  await identify(clientNumberOf(mario), mario.person.fiscalCode);
  await alert('Sei già registrato in Area Clienti: se non li ricordi, recupera i tuoi dati di accesso');
  await press('Vai alla login');
  await leavesFor('Login');
});

test('who is no customer at all is told, and can correct what they have typed', async () => {
  await identify('12345678901234');
  await alert('Utente non trovato');
  await press('Registrati');
  await fill('Codice cliente', newcomers()[0]?.customerIdentifier);
  await press('Avanti');
  await screen.findByLabelText('Codice fiscale');
  await press('Avanti');
  await heading('Conferma via SMS');
});

test('a wrong code can be typed again, a new one can be had, and after three the customer has to start over', async () => {
  await identify();
  await typeCode('000000');
  await alert('OTP errato, riprova.');
  await press('Identificazione');
  await press('Avanti');
  await alert('Ti abbiamo inviato un nuovo codice');
  expect(screen.queryByText('OTP errato, riprova.')).toBeNull();
  await typeCode('000000');
  await alert('OTP errato, riprova.');
  await typeCode('000000');
  await heading('Oops!');
  await press('Torna alla login');
  await leavesFor('Login');
});

const SERVLETS = '/clienti/pmc/appjson';

test.each<[FaultKind | 'expired', string]>([
  ['error', 'Non sappiamo se la registrazione è riuscita'],
  ['maintenance', 'Non sappiamo se la registrazione è riuscita'],
  ['lost', 'Non sappiamo se la registrazione è riuscita'],
  ['expired', "L'operazione non è andata a buon fine"],
])('without a good answer (%s) nobody is told that they are registered', async (kind, message) => {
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
  await alert(message);
  expect(screen.queryByText(/con successo/)).toBeNull();
  if (kind === 'expired') await leavesFor('Login');
});

test('whom the bank may have registered is not told later on that it has failed', async () => {
  await identify();
  await typeCode();
  await fill('Nome utente', 'silvia.96');
  await press('Conferma');
  bank.faults = [{ kind: 'lost', path: `${SERVLETS}/ControlloDatiDiAccessoServlet`, times: 1 }];
  await fill('Crea una password', 'Nuova2026');
  for (let tries = 0; tries < 2; tries += 1) {
    await press('Conferma');
    await alert('Non sappiamo se la registrazione è riuscita');
    expect(store.getState().feedback.type).toBe('warning');
  }
  expect(bank.find('silvia.96')).toBeDefined();
});

test('back leads through the steps and out', async () => {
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
  await press('Prelogin');
  await leavesFor('Prelogin');
});
