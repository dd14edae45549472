import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { setConnected } from '../../../Tests/__mocks__/@react-native-community/netinfo';
import { logIn, startBank } from '../../../Tests/bank';
import { renderInApp } from '../../../Tests/render';
import * as phone from '../../Device/permissions';
import { ScreensAndCovers } from '../../RootScreen';
import { getNavigationState, navigate } from '../../Services/navigation';
import { actions, store } from '../../Store';
import { UserInactivity } from './index';

jest.mock('../../Containers/Startup/Loader/startUp', () => ({ startUp: async () => {} }));
jest.mock('../../Containers/Home/screens', () => ({ Home: () => null }));

const LOGOUT = '/clienti/pmc/appjson/LogoutServlet';

const bank = startBank();
let tellApp: (state: AppStateStatus) => void;

beforeEach(async () => {
  await logIn(bank, 'mario.rossi');
  jest.useFakeTimers();
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((event, listener) => {
    if (event === 'change') listeners.push(listener);
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  tellApp = (state) => act(() => listeners.forEach((listener) => listener(state)));
  renderInApp(
    <UserInactivity>
      <ScreensAndCovers />
    </UserInactivity>,
  );
  act(() => navigate('Home'));
  await pass(0);
});
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** Another app is in front for so long. */
async function away(seconds: number) {
  tellApp('background');
  await pass(seconds);
  tellApp('active');
}

const touch = () => fireEvent(screen.root, 'startShouldSetResponderCapture');

const heading = (name: string) => screen.queryByRole('heading', { name });
const isAsked = () => heading('Ci sei ancora?') !== null;
const isOver = () => heading('Sessione scaduta') !== null;
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(1);
};
const place = () => getNavigationState().at(-1)?.name;

test('whoever leaves the app lying is warned, logged out at the bank, and led to the login', async () => {
  await pass(840);
  expect(isAsked()).toBe(false);
  await pass(1);
  expect(isAsked()).toBe(true);
  await pass(59);
  expect(isOver()).toBe(false);
  await pass(1);
  expect(isOver()).toBe(true);
  expect(store.getState().user.logged).toBe(false);
  expect(bank.counts).toMatchObject({ [LOGOUT]: 1, '/pkmslogout': 1 });
  expect(place()).toBe('Home');
  await press('Ok, ho capito');
  expect(place()).toBe('Login');
  await pass(2000);
  expect(isOver()).toBe(false);
});

test('a touch anywhere gives all the time back, also while the warning shows', async () => {
  await pass(800);
  touch();
  await pass(800);
  expect(isAsked()).toBe(false);
  await pass(41);
  touch();
  await pass(800);
  expect(isAsked()).toBe(true);
  await press('Ok, ho capito');
  expect(isAsked()).toBe(false);
  await pass(39);
  expect(isAsked()).toBe(false);
  await pass(1);
  expect(isAsked()).toBe(true);
});

test.each<[number, number, { atOnce: boolean; askedAfter: number; overAfter: number }]>([
  [200, 600, { atOnce: false, askedAfter: 41, overAfter: 101 }],
  [200, 650, { atOnce: true, askedAfter: 0, overAfter: 51 }],
  [800, 50, { atOnce: true, askedAfter: 0, overAfter: 51 }],
  [200, 700, { atOnce: true, askedAfter: 0, overAfter: 1 }],
  [200, 90_000, { atOnce: true, askedAfter: 0, overAfter: 1 }],
])('after %d s here and %d s in another app %j', async (here, elsewhere, { atOnce, askedAfter, overAfter }) => {
  await pass(here);
  await away(elsewhere);
  expect(isAsked()).toBe(atOnce);
  await pass(askedAfter);
  expect(isAsked()).toBe(true);
  await pass(overAfter - askedAfter - 1);
  expect(isOver()).toBe(false);
  await pass(1);
  expect(isOver()).toBe(true);
});

test('a prompt of the phone is no other app, however long ago that one was', async () => {
  await away(300);
  touch();
  await pass(700);
  tellApp('inactive');
  await pass(5);
  tellApp('active');
  expect(isAsked()).toBe(false);
  await pass(135);
  expect(isAsked()).toBe(false);
  await pass(1);
  expect(isAsked()).toBe(true);
});

test('under a web page the end waits for its closing, and the next login has all its time', async () => {
  const webView = (open: boolean) => act(() => void store.dispatch(actions.setWebViewOpen(open)));
  webView(true);
  await pass(500);
  touch();
  await pass(400);
  await away(60);
  await pass(5);
  expect([isAsked(), isOver(), store.getState().user.logged]).toEqual([false, false, true]);
  webView(false);
  await pass(1);
  expect(isOver()).toBe(true);
  expect(bank.counts[LOGOUT]).toBe(1);
  await press('Ok, ho capito');

  // This time the session ends by another road before the page closes.
  const log = (logged: boolean) => act(() => void store.dispatch(actions.setLogged(logged)));
  log(true);
  webView(true);
  await pass(1000);
  log(false);
  webView(false);
  log(true);
  await pass(840);
  expect([isAsked(), isOver()]).toEqual([false, false]);
  expect(bank.counts[LOGOUT]).toBe(1);
});

test('without a network the session ends all the same, and the login says why', async () => {
  act(() => setConnected(false));
  bank.faults = [{ kind: 'lost' }];
  await pass(901);
  expect(store.getState().user.logged).toBe(false);
  expect(place()).toBe('Login');
  expect(heading('Ci sono problemi di rete!')).toBeOnTheScreen();
  await press('Ho capito');
  expect(isOver()).toBe(false);
  expect(screen.getByText('Sessione scaduta')).toBeOnTheScreen();
  expect(screen.getByLabelText('Nome utente')).toBeOnTheScreen();
});

test('back from the settings without a permission, the customer still hears of the session', async () => {
  jest.replaceProperty(phone, 'requiredPermissions', ['location'] as never);
  jest.spyOn(phone, 'checkPermissions').mockImplementation(async () => ({ location: 'denied' }));
  await pass(100);
  await away(790);
  await pass(1);
  expect(heading('Autorizzazioni App')).toBeOnTheScreen();
  await pass(20);
  expect(store.getState().user.logged).toBe(false);
  act(() => void store.dispatch(actions.setPermissionsDrawerOpen(false)));
  await pass(1);
  expect(isOver()).toBe(true);
});
