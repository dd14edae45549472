import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Customer } from '../../../../Sandbox/customer';
import { giveBackKey } from '../../../../Tests/backKey';
import { lastCode, logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as softToken from '../../../Device/softToken';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { clearAll, generateSignature, getTokenSNListWithNickName } from '../../../Services/token';
import { actions, store } from '../../../Store';
import { isSignature } from '../../../Utils/softToken';
// Loaded now, and not within the time of the first test.
import '../screens';
import { prepareToken } from './EnrollmentService';

// What comes after has tests of its own.
jest.mock('../../Home/screens', () => ({ Home: () => null }));

const bank = startBank();
const pressBack = giveBackKey();
const TOKENS = '/digitalbank/OTPMng/rest/otp/V1/tokens';

let giulia: Customer;
beforeEach(async () => {
  giulia = await logIn(bank, 'giulia.conti');
  giulia.tokens = [];
  await clearAll();
});

const page = () => getNavigationState().at(-1)?.name;
const leavesFor = (name: string) => waitFor(() => expect(page()).toBe(name));

async function nameToken(name = 'Casa') {
  fireEvent.changeText(await screen.findByLabelText('Nome mobile token'), name);
  await press('Conferma');
}

async function typeCode(code?: string) {
  const field = await screen.findByLabelText('Codice di conferma');
  fireEvent.changeText(field, code ?? lastCode(bank));
  await press('Conferma');
}

const names = () => giulia.tokens.map(({ rsaInfo }) => rsaInfo?.aliasDevice);

test('the phone becomes a token whose signatures the bank accepts', async () => {
  await renderScreen('RivedoTokenIntro');
  await press('Attiva il mobile token');
  await nameToken();
  await typeCode();
  expect(await screen.findByText('Casa')).toBeOnTheScreen();
  expect(names()).toEqual(['Casa@12345']);

  const [token] = (await getTokenSNListWithNickName()) as { serialNumber: string }[];
  const signed = (await generateSignature(token?.serialNumber ?? '', '{"a":1}')) as { signature: string };
  expect(isSignature(giulia.tokens[0]?.seed ?? '', '{"a":1}', signed.signature)).toBe(true);
  await press('Entra');
  await leavesFor('Home');
  expect(store.getState().user.tokenDev).toMatchObject([{ nickname: 'Casa@12345' }]);
});

test('once the token is active Back leads to the home', async () => {
  await renderScreen('RivedoTokenComplete', { tokenName: 'Casa' });
  await pressBack();
  await leavesFor('Home');
});

test('whoever goes back from the code finds the name that they gave', async () => {
  await renderScreen('EnrollmentPage');
  await nameToken();
  await screen.findByLabelText('Codice di conferma');
  await pressBack();
  expect(await screen.findByLabelText('Nome mobile token')).toHaveProp('value', 'Casa');
  await press('Conferma');
  await typeCode();
  await leavesFor('RivedoTokenComplete');
});

test('after a wrong code the customer can ask for another one', async () => {
  await renderScreen('RivedoTokenIntro');
  await press('Attiva il mobile token');
  await nameToken();
  const field = await screen.findByLabelText('Codice di conferma');
  expect(screen.queryByRole('button', { name: "Manda di nuovo l'SMS" })).toBeNull();
  await typeCode('00000000');
  expect(await screen.findByText('Il codice non è corretto. Controlla l’SMS e riprova.')).toBeOnTheScreen();
  expect(field).toHaveProp('value', '');
  await press("Manda di nuovo l'SMS");
  await waitFor(() => expect(bank.outbox).toHaveLength(2));
  expect(screen.queryByText(/Il codice non è corretto/)).toBeNull();
  await typeCode();
  await leavesFor('RivedoTokenComplete');
});

test('a token that the phone could not keep is not called active, and the next try takes its place', async () => {
  const keep = jest.spyOn(softToken, 'importToken');
  keep.mockRejectedValue(new softToken.SoftTokenError(softToken.failures.failure));
  await renderScreen('RivedoTokenIntro');
  await press('Attiva il mobile token');
  await nameToken();
  await typeCode();
  expect(await screen.findByText('Non è stato possibile procedere con l’operazione richiesta')).toBeOnTheScreen();
  expect(softToken.importToken).toHaveBeenCalledTimes(2);
  expect(page()).toBe('EnrollmentPage');

  keep.mockRestore();
  await nameToken();
  await typeCode();
  await leavesFor('RivedoTokenComplete');
  expect(names()).toEqual(['Casa@12345']);
});

test('where the bank blocks the activation, only another login leads on', async () => {
  await renderScreen('RivedoTokenIntro');
  await press('Attiva il mobile token');
  await nameToken();
  await screen.findByLabelText('Codice di conferma');
  // Another phone of hers has been faster.
  await prepareToken({ name: 'Altro' });
  await typeCode();
  await press('Torna al login');
  await leavesFor('Login');
});

test('with three phones the customer says which of the first two gives way', async () => {
  giulia.tokens = ['Uno', 'Due', 'Tre'].map((name, index) => ({
    seed: name,
    deviceIdentifier: name,
    physicalDeviceIdentifier: `phone ${index}`,
    rsaInfo: { aliasDevice: `${name}@12345`, rsaSerialNumber: name },
  }));
  // The one component is the login's own.
  const document = { areaZero: { components: [{ title: 'Entra' }] } };
  store.dispatch(actions.setDocument({ page: 'LoginComponent', document }));
  await renderScreen('RivedoTokenIntro');
  await press('Attiva il mobile token');
  expect(await screen.findByRole('heading', { name: 'I tuoi token attivi' })).toBeOnTheScreen();
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.getByRole('button', { name: 'Sostituisci mobile token' })).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: 'Due' }));
  await press('Sostituisci mobile token');
  await nameToken('Quattro');
  await typeCode();
  await leavesFor('RivedoTokenComplete');
  expect(names()).toEqual(['Quattro@12345', 'Uno@12345', 'Tre@12345']);
});

test('a list that did not come is asked for again by the button', async () => {
  bank.faults = [{ kind: 'error', path: TOKENS }];
  await renderScreen('RivedoTokenIntro');
  expect(await screen.findByText("Si è verificato un errore nell'accesso all'Area Clienti")).toBeOnTheScreen();
  bank.faults = [];
  await press('Attiva il mobile token');
  await leavesFor('EnrollmentPage');
});

test('a phone that the bank knows already leads on: to what the customer needs it for, else home', async () => {
  await logIn(bank, 'giulia.conti');
  store.dispatch(actions.setTokenDev([]));
  store.dispatch(actions.setSavedNavigationState({ navigatorKey: 'Auth', routes: [{ route: 'UserProfile' }] }));
  await renderScreen('RivedoTokenIntro');
  await leavesFor('UserProfile');
  expect(store.getState().user.tokenDev).toHaveLength(1);
  // That place counts once.
  act(() => navigate('RivedoTokenIntro'));
  await leavesFor('Home');
});

test.each([
  ['the button', () => press('Non adesso')],
  ['Back', async () => pressBack()],
])('whoever needs a token for something can do without it, by %s', async (_, leave) => {
  const routes = ['Home', 'UserProfileData', 'UserProfileEditSonsNumber'].map((route) => ({ route }));
  store.dispatch(actions.setSavedNavigationState({ navigatorKey: 'Auth', routes }));
  await renderScreen('RivedoTokenIntro');
  await leave();
  await leavesFor('UserProfileData');
  expect(store.getState().user.savedNavigationState).toBeNull();
});

test('whoever has just logged in can leave without a token, and is out', async () => {
  await renderScreen('RivedoTokenIntro');
  await press('Esci');
  await leavesFor('Prelogin');
  await waitFor(() => expect(bank.counts['/pkmslogout']).toBe(1));
  expect(store.getState().user.logged).toBe(false);
});
